/*
 * Drives the screenshot runs in two ways: by the command line argument "-uiTest", where the
 * program has to end by itself with an exit code, and by starting a NotificationScreenshots
 * routine directly. Open prepares the game and hands over the arguments, and ExitCode runs it
 * until the code is there and then kills it. The catalogue is checked without a game, from the
 * steps and the uncatalogued types that the runs report.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Guilds;
using SkiaSharp;

namespace Halvorn.Tests.Play.Screenshots;

/// <summary>The run that "-uiTest" starts. Its pictures are left in "artifacts/screens", to be looked at.</summary>
[Trait(SideBySide.Long, "")]
public sealed class UiTestTests : PlayTest
{
    private static readonly string Folder = Path.Combine(TestGame.Artifacts, "screens");

    private Lifecycle Lifecycle => game.Host.World.System<Lifecycle>();

    [Fact]
    public void Each_window_and_popup_is_in_the_catalogue_of_its_feature()
    {
        var lacking = Runs.SelectMany(run => run.Uncatalogued).Select(type => type.Name).ToList();
        Assert.True(lacking is [], $"No {nameof(ScreenshotCatalogue)} has {string.Join(", ", lacking)}.");
    }

    [Fact]
    public void It_leaves_a_picture_of_each_window_and_popup_and_ends_by_itself()
    {
        if (Directory.Exists(Folder)) Directory.Delete(Folder, recursive: true);
        var opened = new HashSet<Type>();
        Open("-uiTest", Folder);
        // Subscribed before ExitCode runs the game on, so that the windows and popups of the run
        // are noted as they open.
        game.Service<IMessageBus>().Subscribe<WindowOpenedMessage>(message => opened.Add(message.WindowType));
        game.Service<IMessageBus>().Subscribe<PopupOpenedMessage>(message => opened.Add(message.PopupType));
        Assert.Equal(0, ExitCode(seconds: 3600));

        // A step with a routine of its own names its pictures itself.
        var steps = Runs.SelectMany(run => run.Steps).Where(step => step is { Ignored: false, Skip: false }).ToList();
        // Compares by type: a step that is neither ignored nor skipped must have opened its window
        // or popup, whether or not a picture was left.
        Assert.Empty(steps.Select(step => step.Type).Except(opened));
        foreach (var name in (string[])[.. steps.Select(step => step.Type.Name), "StandardNotification_Text_Icon_Prices", "TreasureChestWaitingPopup_Won"])
        {
            using var picture = SKCodec.Create(Path.Combine(Folder, $"{name}.png"));
            // The pictures are smaller than the 1700 by 1300 that Open asks for, because the run
            // can make the window smaller but not larger.
            Assert.Equal((1600, 1200, SKAlphaType.Opaque), (picture.Info.Width, picture.Info.Height, picture.Info.AlphaType));
        }
    }

    [Fact]
    public void Who_has_no_say_in_his_guild_gets_its_pictures_too()
    {
        string[] pictures = [nameof(GuildContestDonationNotification), nameof(GuildDonateNotification)];
        // Not in the other: that may just be cleared by a process beside this one.
        var folder = $"{Folder}-member";
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        game.HeadStart = true;
        // The player is a plain member of his guild, the role without a say, before the
        // notifications are built.
        game.Start(static player => player.InGuild(GuildMemberRole.Member));
        var run = new NotificationScreenshots(folder) { Wanted = pictures };
        // The routine is kept in Mainroutine, which turns null when the run is over; the wait
        // below depends on that.
        run.Mainroutine = game.Service<ICoroutineStarter>().StartCoroutine(run.ScreenShotTestStart());
        game.Until(() => run.Mainroutine is null, "the run is over", 600);
        // The server knows nothing of the samples.
        game.Kill();
        Assert.All(pictures, picture => Assert.True(File.Exists(Path.Combine(folder, $"{picture}.png")), picture));
    }

    [Theory]
    [InlineData(true, "A lion has escaped.")]
    [InlineData(false, "the command line argument '-uiTest' has no value")]
    public void An_error_ends_it_as_a_failure(bool withFolder, string error)
    {
        Open(withFolder ? ["-uiTest", $"{Folder}-failed"] : ["-uiTest"]);
        game.WaitForPlayer();
        game.Run(1);
        // With a folder the run would go on, so an error has to be logged to end it. Without one,
        // the missing value is itself the error.
        if (withFolder) Log.Error(error);
        Assert.Equal(-1, ExitCode(seconds: withFolder ? 1.2 : 8));
        Assert.Contains(error, Assert.Single(game.Errors));
        // The error was expected, so it is taken out of the list once it has been checked.
        game.Errors.Clear();
    }

    /// <summary>
    /// Builds new runs at each call. They serve to read the catalogue and are not the ones that the
    /// game itself carries out.
    /// </summary>
    private static ScreenshotRun[] Runs => [new WindowScreenshots(Folder), new NotificationScreenshots(Folder)];

    private void Open(params string[] arguments)
    {
        // Without a display, a window can only shrink.
        (game.Size, game.HeadStart, game.Achievements) = ((1700, 1300), true, true);
        game.StartServer();
        game.Open();
        Lifecycle.Arguments = arguments;
    }

    /// <summary>
    /// Kills the game after reading the code, so a test can call this once, as its last step with
    /// the running game. What the game has noted, such as its errors, is still read afterwards.
    /// </summary>
    private int? ExitCode(double seconds)
    {
        game.Until(() => Lifecycle.ExitCode is not null, "the program ends", seconds);
        var code = Lifecycle.ExitCode;
        game.Kill();
        return code;
    }
}
