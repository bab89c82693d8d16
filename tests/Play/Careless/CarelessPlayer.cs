using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Guidance.Cutscenes;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Cutscenes;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Guilds;
using Marvet.Services.Core;
using GuildFeature = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Careless;

/// <summary>
/// Somebody who plays without a thought for months. Whatever he does, he meets no error, game and server agree, he finds back to his park, and
/// a crash costs him nothing.
/// </summary>
/// <param name="game">What he plays.</param>
/// <param name="prepare">Says where he begins, if not as a new player.</param>
/// <param name="diligent">He mostly carries through what he begins, travels, and finds much due when he comes back. His game crashes more often.</param>
internal sealed class CarelessPlayer(TestGame game, Action<PreparedPlayer>? prepare, bool diligent = false)
{
    /// <summary>Deeds after which he wants to be back in his park.</summary>
    private const int Stroll = 50;

    /// <summary>Deeds after which game and server are compared.</summary>
    private const int Stretch = 500;

    /// <summary>Deeds between two crashes, on the average.</summary>
    private const int Day = 400;

    /// <summary>The most that he does before he leaves, if he only looks in, and on a long evening.</summary>
    private const int Glance = 40, Evening = 800;

    /// <summary>Deeds with which anybody finds out of whatever he has got into.</summary>
    private const int Patience = 200;

    private const int Remembered = 100;

    private static readonly TimeSpan LongestAbsence = TimeSpan.FromDays(60);

    /// <summary>Some have their summer time begin at midnight.</summary>
    private static readonly string[] Homes = ["Europe/Berlin", "America/New_York", "Pacific/Auckland", "Pacific/Honolulu", "Africa/Cairo"];

    private readonly Random whim = new(game.Seed);
    private readonly CarelessHands hands = new(game, new Random(game.Seed));
    private readonly DiligentHands diligence = new(game, new Random(game.Seed + 1));
    private readonly Queue<string> diary = [];
    private int leavesAt;

    /// <summary>How many things he has done.</summary>
    public int Done { get; private set; }

    /// <summary>How often the game, its server or both have crashed.</summary>
    public int Crashes { get; private set; }

    /// <summary>Where he was other than in his park, and after how many deeds.</summary>
    public SortedDictionary<string, int> Places { get; } = [];

    public void Play(int count)
    {
        Begin();
        for (; Done < count; Done++)
        {
            Note(diligent && HasZoo && whim.Next(5) > 0 ? diligence.Do() : hands.Do());
            if (whim.Next(2) == 0) hands.Pause(whim.NextDouble() / 2);
            Check();
            if (whim.Next(Day / Haste) == 0) Crash();
            if (whim.Next(Day / 4 / Haste) == 0) PlayWithSlowServer();
            if (whim.Next(Day / 4) == 0) MeetOthers();
            if (whim.Next(Day) == 0) Sleep();
            if (whim.Next(Glance) == 0) PutClockRight();
            if (diligent && whim.Next(40) == 0) Travel();
            if (Done >= leavesAt) Leave();
            if (Done % Stroll == Stroll - 1)
            {
                ComeHome();
                Note(hands.Visit());
            }
            if (Done % Stretch == Stretch - 1) game.Agree();
        }
        ComeHome();
    }

    /// <summary>What he did last, for whoever has to find out what went wrong.</summary>
    public string Tell() => $"After {Done} deeds and {Crashes} crashes, the last of them:\n{string.Join('\n', diary)}";

    private static bool HasNoAccount => ServiceManager.GetService<ZazUserAccountDeletionService>() is { AccountIsGone: true };

    /// <summary>So many times as much happens between two deeds of a diligent player.</summary>
    private int Haste => diligent ? 8 : 1;

    /// <summary>While the game loads, there is none to look at.</summary>
    private bool HasZoo => !HasNoAccount && game.Service<IInstanceManager>().Own is { ParkManager.IsInitialized: true };

    /// <summary>His game may not have heard of it yet. He has to apply anew, and his machine is awake until then.</summary>
    private bool WasJustThrownOut => game.OnServer(static player => player.Read<Membership>().Left > player.Now.AddMinutes(-2));

    private void Note(string deed)
    {
        diary.Enqueue($"{game.Now:s} {deed}");
        if (diary.Count > Remembered) diary.Dequeue();
    }

    private void Check()
    {
        foreach (var place in Obstacles()) Places[place] = Places.GetValueOrDefault(place) + 1;
        if (game.Host.World.System<Lifecycle>().ExitCode is not null)
        {
            game.Kill();
            Return("He has left the game.");
        }
        var told = TestGame.FrontPopup is ErrorNotification { IsOpen: true } error
            ? string.Join(' ', error.Object.FindAllBelow<Text>().Select(static text => text.Content)) : "";
        if (told.Contains(Loca.Get("popup_app_restart_requested_content")) || HasNoAccount)
        {
            game.Kill();
            Begin();
        }
        else Assert.True(told == "", $"He is told: {told}");
        Assert.True(game.Complaints is [], string.Join('\n', game.Complaints));
        Assert.False(game.Service<IBatchManager>().GameTerminated, "The run has ended.");
    }

    /// <summary>Once he has deleted his zoo or his whole account, he gets another one on another device.</summary>
    private void Begin()
    {
        game.Device = $"device{Done}";
        game.Detour();
        game.Start(prepare);
        CloseDoors();
        Note("Begins.");
    }

    /// <summary>
    /// He is away for minutes or weeks, and mostly comes back just when something begins or ends. Now and then he has travelled, or his clock
    /// is wrong until he notices or leaves again.
    /// </summary>
    private void Leave()
    {
        var dates = game.Dates;
        game.Quit();
        game.StopServer();
        game.ClockAhead = default;
        DateTimeOffset[] coming = [.. dates.Where(date => date > game.Now && date < game.Now + LongestAbsence)];
        var absence = coming is [] || whim.Next(3) == 0
            ? TimeSpan.FromMinutes(Math.Pow(LongestAbsence.TotalMinutes, whim.NextDouble()))
            : whim.GetItems(coming, 1)[0] - game.Now + TimeSpan.FromSeconds(whim.Next(600));
        if (whim.Next(6) == 0) game.Zone = whim.GetItems(Homes, 1)[0];
        game.Pass(absence);
        if (!diligent && whim.Next(6) == 0) game.ClockAhead = TimeSpan.FromHours(whim.Next(-400, 400));
        Return($"He comes back after {absence}, and his clock is ahead by {game.ClockAhead}.", diligent ? player => player.Due(whim) : null);
        game.Agree();
        leavesAt = Done + whim.Next(whim.Next(2) == 0 ? Glance : Evening);
    }

    /// <summary>To any of his parks, and mostly not to the main one.</summary>
    private void Travel()
    {
        if (!HasZoo) return;
        ComeHome();
        var parks = game.OnServer(static player => player.Read<OwnParks>().Unlocked.ToArray());
        var park = whim.Next(3) == 0 || parks is [] ? ParkTemplates.Main : whim.GetItems(parks, 1)[0];
        if (game.Service<IInstanceManager>().Own.ParkManager.ParkData!.TemplateId == park) return;
        Note($"Travels to {park}.");
        game.Go(park);
    }

    private void PutClockRight()
    {
        if (game.ClockAhead == default) return;
        // The server hears of what he has done by the wrong clock, and of what has begun by the right one.
        hands.Pause(20);
        game.ClockAhead = default;
        Note("He puts his clock right.");
        hands.Pause(20);
    }

    /// <summary>His machine sleeps with the game on it, wakes up for some seconds, and sleeps on.</summary>
    private void Sleep()
    {
        if (WasJustThrownOut) return;
        for (var naps = whim.Next(1, 4); naps > 0; naps--)
        {
            var hours = whim.Next(1, 40);
            game.Pass(TimeSpan.FromHours(hours));
            hands.Pause(whim.Next(1, 20));
            Note($"His machine has slept for {hours} hours.");
        }
        Check();
    }

    /// <summary>His guild throws him out or takes him back, or he gets the link of somebody whom his server may not know.</summary>
    private void MeetOthers()
    {
        if (whim.Next(2) == 0)
        {
            var friend = whim.Next(2) == 0 ? ObjectId.Of("nobody") : game.Neighbours[0];
            game.Host.World.System<Lifecycle>().OpenLink($"fennic://recruit_friend/{friend}");
            Note("He gets a friend's link.");
        }
        else if (HasZoo && !WasJustThrownOut)
        {
            game.Prepare(static player => player.With(self =>
            {
                if (GuildFeature.Of(self) is not null) player.Feature<GuildFeature>().Leave(self);
                else if (self.Read<Membership>().FormerGuildId is not null) player.InGuild(GuildMemberRole.Member);
            }));
            Note("His guild thinks about him.");
        }
        hands.Pause(whim.Next(3));
        Check();
    }

    private string Hurry() => diligent && HasZoo ? diligence.Do() : hands.ClickControl();

    private void Return(string reason, Action<PreparedPlayer>? meanwhile = null)
    {
        game.Start(meanwhile);
        CloseDoors();
        Note(reason);
    }

    /// <summary>Links lead nowhere.</summary>
    private void CloseDoors() => game.Host.World.System<Browser>().Show = static _ => true;

    /// <summary>He doesn't wait for answers.</summary>
    private void PlayWithSlowServer()
    {
        var (connection, patience) = (game.Detour(), game.Player.Patience);
        (connection.Wrong, game.Player.Patience) = (BadConnection.Fault.Late, 0);
        for (var deeds = whim.Next(1, 6); deeds > 0; deeds--) Note($"{Hurry()} The server is slow.");
        connection.Release();
        game.Player.Patience = patience;
        Check();
    }

    /// <summary>
    /// The game is gone from one moment to the next, or its server as well. Sometimes the server has had no time to hear of his last deeds,
    /// or to say that it has. He finds all that he had, and nothing twice.
    /// </summary>
    private void Crash()
    {
        Crashes++;
        var connection = game.Detour();
        connection.Wrong = whim.Next(4) switch { 0 => BadConnection.Fault.Half, 1 => BadConnection.Fault.Deaf, _ => BadConnection.Fault.None };
        for (var deeds = whim.Next(4); deeds > 0; deeds--)
        {
            Note(Hurry());
            hands.Pause(0.3);
        }
        var settled = whim.Next(2) == 0;
        if (settled) hands.Pause(TestGame.SettleTime);
        // What the server gives him may still be on its way.
        var told = settled && connection.Wrong == BadConnection.Fault.None;
        var before = HasZoo ? new Belongings(game) : null;
        game.Kill();
        if (whim.Next(2) == 0) game.KillServer();
        var crash = $"Crash {Crashes} with {connection.Wrong} of the connection wrong";
        connection.Release();
        Return(crash);
        // The server says what has come with the start.
        game.SendBatch();
        if (before?.ChangesTo(new Belongings(game), mayGain: !told) is [_, ..] found)
            Assert.Fail($"{crash} has changed what he has:\n{string.Join('\n', found.Take(30))}");
    }

    /// <summary>He can always get back to his park, and move about in it.</summary>
    private void ComeHome()
    {
        // Something may come up just as he is about to go on.
        for (var tries = 0; Obstacles().Any() || !CanMove; tries++)
        {
            Assert.True(tries < Patience, $"He finds no way out of {string.Join(", ", Obstacles().DefaultIfEmpty("a park that stands still"))}.");
            if (game.InDialogue && TestGame.FrontPopup is null) game.ClickOn();
            else if (game.Service<ICutsceneManager>().IsCutscenePlaying) game.Knock();
            // The longer it takes, the more he looks for an answer. Some windows want one.
            else Note(whim.Next(2 + tries / 10) == 0 ? hands.PressEscape() : hands.ClickControl());
            hands.Pause(0.7);
            Check();
        }
    }

    /// <summary>Arrows may belong to a slider that he has clicked on.</summary>
    private bool CanMove => Moves(Key.A) || Moves(Key.D);

    private bool Moves(Key key)
    {
        var rig = ParkInputComponent.Instance.CameraComponent.Rig;
        var before = rig.Position;
        game.Player.Keep(key, static () => true, 0.3);
        return Vector3.Distance(before, rig.Position) > 0.01f;
    }

    /// <summary>All that is between him and his park.</summary>
    private IEnumerable<string> Obstacles()
    {
        if (!HasZoo) yield return "a start of the game";
        if (game.Service<IInstanceManager>().Switching) yield return "a journey";
        if (game.Host.World.Find<LoadingScreen>() is { Screen.Active: true }) yield return "the loading screen";
        if (game.InDialogue) yield return "a dialogue";
        if (game.Service<ICutsceneManager>().IsCutscenePlaying) yield return "a cutscene";
        if (TestGame.FrontPopup is { } popup) yield return $"the popup {popup.GetType().Name}";
        if (game.Service<INavigator>().CurrentNavigate is { } window) yield return $"the window {window.ScreenType.Name}";
        if (game.Host.World.System<CanvasStage>().Front is { } front) yield return $"{front.Object}";
        var modes = game.Service<IInputManager>();
        if (!modes.IsDefaultInputMode()) yield return $"the mode {modes.GetCurrentInputMode()?.GetType().Name}";
    }
}
