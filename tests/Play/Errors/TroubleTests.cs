/*
 * Brings one kind of trouble at a time upon a running game: spoilt, late or refused answers, a
 * stopped server, logged errors, a long absence, damaged files. A test usually wins experience
 * with Win, waits for the message or button the player should see, takes away the cause and goes
 * on through that button. Experience is the yardstick for what has survived: GoOn waits for the
 * exact amount won so far and then wins ten more to prove that play continues. The cause has to be
 * gone before the button is clicked, or the next attempt meets it again.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;
using static Halvorn.Tests.Play.Harness.BadConnection;

namespace Halvorn.Tests.Play.Errors;

/// <summary>Whatever goes wrong, the player is told, can go on, and has lost nothing.</summary>
public sealed class TroubleTests : PlayTest
{
    /// <summary>
    /// A half or failed answer leaves the run alive, so the same question can be tried again. The
    /// other three faults end the run, and only a restart is offered.
    /// </summary>
    [Theory]
    [InlineData(Fault.Page, "Restart")]
    [InlineData(Fault.Nothing, "Restart")]
    [InlineData(Fault.Nonsense, "Restart")]
    [InlineData(Fault.Half, "Try again")]
    [InlineData(Fault.Failure, "Try again")]
    public void Spoilt_answers(Fault fault, string button)
    {
        var connection = game.Detour();
        game.Start();
        // Set only after the start, so that the start itself gets proper answers and the first win
        // is what runs into the fault.
        connection.Wrong = fault;
        Win(1);
        game.Until(() => game.Shows(button), "the player can go on");
        game.Picture($"trouble-{fault}");
        // Won while the message is already up. It has to survive as well, hence 1 + 2 = 3 below.
        Win(2);

        connection.Wrong = Fault.None;
        if (button == "Restart") game.ClickRestart();
        else game.Click(button);
        GoOn(3);
        if (button == "Restart") game.NeedNotAgree("the test wins while the run is over, which no player can", about: "experience");
    }

    [Theory]
    [InlineData("getResourceConfig")]
    [InlineData("validateVersion")]
    [InlineData("getTemplates")]
    [InlineData("loginAction")]
    [InlineData("getUser")]
    public void Spoilt_answers_while_the_game_starts(string question)
    {
        // Only the answer to this one question is spoilt, so the start gets exactly as far as that
        // step.
        var connection = game.Detour();
        (connection.Wrong, connection.To) = (Fault.Page, question);
        game.StartServer();
        game.Open();
        game.Click("Restart");
        // The first restart happens with the fault still in place. The second that passes here
        // keeps the button just clicked from being taken for the one that comes back.
        game.Run(1);
        game.Until(() => game.Shows("Restart"), "it goes wrong again");

        connection.Wrong = Fault.None;
        game.Click("Restart");
        // The server has opened an account already.
        if (question == "loginAction") game.Click("My old zoo");
        game.WaitForPlayer();
    }

    [Fact]
    public void An_answer_that_never_comes()
    {
        var connection = game.Detour();
        game.Start();
        var overlay = new List<string>();
        var bus = game.Service<IMessageBus>();
        // Both kinds of message go into one list, so that their order can be checked and not just
        // their number.
        bus.Subscribe<WaitingForServerCommunicationMessage>(message => overlay.Add(message.Waiting ? "waits" : "goes on"));
        bus.Subscribe<ServerTimeOutMessage>(message => overlay.Add(message.ConnectionEstablished ? "connected" : "lost"));
        game.Player.Patience = 0.2;
        connection.Wrong = Fault.Late;
        Win(1);
        game.Run(55);
        game.Picture("trouble-wait");
        connection.Release();
        game.Until(() => overlay.Contains("connected"), "the answer has come");
        // The wait is announced once, however long it lasts, and the loss three times within the
        // 55 seconds. Once the answer is released, the waiting ends before the connection is
        // reported.
        Assert.Equal(["waits", "lost", "lost", "lost", "goes on", "connected"], overlay);
        GoOn(1);

        connection.Wrong = Fault.Late;
        Win(2);
        game.Until(() => game.Shows("Restart"), "the game gives up", 100);
        // The late answer arrives only after the game has given up. The 2 must count once all the
        // same: GoOn(1) has left 11, so 13 are expected, neither 11 nor 15.
        connection.Release();
        game.ClickRestart();
        GoOn(13);
    }

    [Fact]
    public void A_deed_that_the_server_refuses()
    {
        var connection = game.Detour();
        game.Start();
        connection.Refused = ["grantXp"];
        game.Expect("refused grantXp");
        Win(1);
        game.Until(() => game.Shows("Your zoo is safe. A fresh start will help."), "the player is told");
        game.Picture("trouble-refusal");
        // Lifted before the restart, because GoOn wins its ten with the same command.
        connection.Refused = [];
        game.ClickRestart();
        // What the server has refused is gone after the restart, so the count begins at 0 again.
        GoOn(0);
    }

    [Fact]
    public void Somebody_else_logs_in_with_the_account()
    {
        game.Start();
        game.LogInElsewhere();
        // The player learns of the other login only through the next thing he does. This point
        // doesn't count afterwards, as the 0 below shows.
        Win(1);
        game.Until(() => game.Shows("Restart"), "the player is told");
        game.Picture("trouble-elsewhere");
        game.ClickRestart();
        GoOn(0);
    }

    [Fact]
    public void Maintenance()
    {
        game.Start();
        game.Server.Maintenance = true;
        Win(1);
        game.Until(() => game.Shows("We are tidying up the server. Please come back a little later."), "the player is told");
        game.Picture("trouble-maintenance");
        game.Run(10);
        game.Quit();

        game.Server.Maintenance = false;
        game.Start();
        // The point won during maintenance has outlasted both the message and the quitting.
        GoOn(1);
    }

    [Fact]
    public void An_error_of_the_game()
    {
        game.Start();
        Win(1);
        Log.Error("A lion has escaped.");
        Win(2);
        game.ClickRestart();
        GoOn(3);
        // Single also proves that the restart has logged no further error.
        Assert.Contains("A lion has escaped.", Assert.Single(game.Errors));
        game.Errors.Clear();
    }

    [Fact]
    public void Trouble_while_a_list_of_a_window_is_unfolded()
    {
        game.Start();
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(ScreenSettingsWindow)));
        game.Click("QualityDropdown");
        game.StopServer();
        Win(1);
        game.Until(() => game.Shows("Try again"), "the player is told");
        game.Picture("trouble-list");
        game.StartServer();
        game.Click("Try again");
        // The list has to be still open once the message is gone: First throws if no option is
        // left to click.
        game.Click(game.Host.World.FindAll<Control>().First(static row => row.Object.Name == "Option"));
        GoOn(1);
    }

    [Fact]
    public void An_error_while_the_player_is_asked_to_try_again()
    {
        game.Start();
        game.StopServer();
        Win(1);
        game.Until(() => game.Shows("Try again"), "the player is asked to try again");
        Log.Error("IOException: No space left on device : 'savegame'");
        game.Errors.Clear();
        // The restart must replace the question, not stand beside it, so both conditions have to
        // hold at once.
        game.Until(() => game.Shows("Restart") && !game.Shows("Try again"), "the player can only restart");
        game.Picture("trouble-after-trouble");
        game.StartServer();
        game.ClickRestart();
        GoOn(1);
    }

    [Fact]
    public void A_service_that_fails_in_each_frame_until_the_restart()
    {
        game.Start();
        Win(1);
        // Sent before the trouble begins, so that the point doesn't depend on a run that fails in
        // every frame.
        game.SendBatch();
        var failing = new FailingService();
        game.Service<IUpdater>().AddUpdatable(failing);
        // The service also fails while the run is being taken down, which must not keep the next
        // one from starting.
        game.Service<IMessageBus>().Subscribe<DeInitializeApplicationMessage>(failing.End);
        game.ClickRestart();
        // The number of errors depends on how many frames went by, so they are dropped instead of
        // counted.
        game.Errors.Clear();
        GoOn(1);
    }

    [Fact]
    public void An_error_while_the_player_looks_at_something_else()
    {
        game.Start();
        var lifecycle = game.Host.World.System<Lifecycle>();
        lifecycle.Focus(false);
        game.Run(1);
        game.Service<IMessageBus>().Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, true));
        game.Run(1);
        lifecycle.Focus(true);
        game.ClickRestart();
        game.Run(1);
        // Neither the lost focus nor the end of the run may leave the clock paused or slowed.
        Assert.Equal(1, game.Host.World.Clock.Scale);
    }

    [Fact]
    public void A_long_absence()
    {
        game.Start();
        Win(1);
        Leave(600);
        game.Run(1);
        // Ten minutes away are still allowed. The next absence is one second longer, and that one
        // ends the run.
        Assert.False(game.Shows("OK"));
        Leave(601);
        game.ClickRestart("OK");
        GoOn(1);

        void Leave(double seconds)
        {
            var lifecycle = game.Host.World.System<Lifecycle>();
            lifecycle.Focus(false);
            game.Run(seconds);
            lifecycle.Focus(true);
        }
    }

    [Theory]
    [InlineData("device")]
    [InlineData("preferences.json")]
    [InlineData("savegame")]
    [InlineData("Cache")]
    public void Damaged_files(string damaged)
    {
        game.Start();
        Win(1);
        game.Run(5);
        // Read while the game still runs, since both come from its world and services.
        var (folder, zoo) = (game.Host.World.System<Folders>().Data, game.Service<IUserManager>().User.SupportId);
        game.Quit();
        // The name is a prefix of the path, so "savegame" covers files that begin with it as well
        // as everything in a folder that does.
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => file.StartsWith(Path.Combine(folder, damaged))).ToList();
        // Without this, a renamed file would let the test pass with nothing damaged.
        Assert.NotEmpty(files);
        foreach (var file in files) File.WriteAllText(file, "{\"half");

        game.StartServer();
        game.Open();
        // Depending on what was damaged, the game still knows its user or has to ask which zoo is
        // his.
        game.Until(() => game.Service<IUserManager>().User.SupportId != "" || game.Shows("My old zoo"), "the game goes on");
        if (game.Shows("My old zoo")) game.Click("My old zoo");
        game.WaitForPlayer();
        GoOn(1);
        // The same id shows that the player is back in his own zoo and not in a new one with equal
        // experience.
        Assert.Equal(zoo, game.Service<IUserManager>().User.SupportId);
    }

    private static void Win(int amount) => new GrantXp(amount, BatchType.Instant).Execute();

    /// <summary>
    /// GoOn(3) waits for 3, wins 10 and waits for 13. A test that wins more afterwards has to count
    /// those ten in.
    /// </summary>
    private void GoOn(int won)
    {
        game.Until(() => game.Xp == won, $"all {won} are there");
        Win(10);
        game.Until(() => game.Xp == won + 10, "play goes on");
    }

    /// <summary>It fails once more when it is told that the run is over.</summary>
    private sealed class FailingService : IUpdatable
    {
        private bool ended;

        public void SetUpdater(IUpdater updater) { }

        public bool TimedUpdate(float dtime) => ended ? false : throw new InvalidOperationException("A lion has escaped.");

        public bool OnFixedStep(float dtime) => true;

        public void End(DeInitializeApplicationMessage message)
        {
            if (ended) return;
            // Set before the throw, so that a second call returns quietly and the updates stop
            // failing.
            ended = true;
            throw new NullReferenceException("The lion is still out there.");
        }
    }
}
