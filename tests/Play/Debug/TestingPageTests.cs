/*
 * Tries the tester's page for time, frames, colliders, contests and screenshots, and the one that
 * deals daily tasks. The constructor makes the player a tester before a test starts the game.
 * Time, frame rate and colliders are checked right after the button is pressed. Guilds, tasks and
 * screenshots take a while, so those tests wait with Until for the state they expect.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Tests.Play.Guilds;

namespace Halvorn.Tests.Play.Debug;

public sealed class TestingPageTests : PlayTest
{
    public TestingPageTests() => game.Tester = true;

    [Fact]
    public void Time_and_frames_go_as_the_tester_says()
    {
        game.Start();
        game.OpenPage("TestingMode");
        // 25 is cut to the upper bound 10, and an empty field ends at the lower bound 0.1. The
        // value 1 comes last and so leaves the clock at its normal pace.
        foreach (var (text, scale) in ((string, double)[])[("25", 10), ("", 0.1), ("1", 1)])
        {
            game.Fill("Amount Float:", text);
            game.Press("Set time scale (clamped between 0,1 and 10,0)");
            Assert.Equal(scale, game.Host.World.Clock.Scale, 0.001);
        }
        game.Fill("Amount :", "24");
        game.Press("Set target frame rate");
        Assert.Equal(24, game.Host.World.System<Pace>().FrameRate);
    }

    [Fact]
    public void Colliders_are_shown_and_hidden_kind_by_kind()
    {
        game.Start();
        game.OpenPage("TestingMode");
        game.Press("Visualize colliders: GameObjectOffset");
        game.Picture("debug-colliders");
        Assert.True(Boxes() > 0);
        // Switches a second kind on and off again. The boxes of the first must survive that, which
        // shows that the kinds are kept apart.
        game.Press("Visualize colliders: NPCController");
        game.Press("Visualize colliders: NPCController");
        Assert.True(Boxes() > 0);
        game.Press("Visualize colliders: GameObjectOffset");
        Assert.Equal(0, Boxes());

        // Counts the components on objects of that name, so one object can count more than once.
        // The number only tells some from none.
        int Boxes() => game.Host.World.Roots.SelectMany(static root => root.FindAllBelow<Engine.Scene.Component>())
            .Count(static component => component.Object.Name == "CollisionVisualizer");
    }

    [Fact]
    public void A_guild_is_founded_enters_a_contest_and_gives_animals()
    {
        game.Start(player => player.Level(20).Coins(100_000).Diamonds(60));
        game.OpenPage("TestingMode");
        game.Press("CreateGuildsForContest");
        // Waits for exactly one active contest with at least one score in it, so founding the
        // guild alone isn't enough.
        game.Until(
            () => game.Guilds.GetContestManager().ActiveGuildContests is [{ Score.Count: > 0 }], "what was given counts", 30);
    }

    [Fact]
    public void A_daily_task_is_dealt_and_its_player_stays_in_his_guild()
    {
        game.Start(player => player.Level(20).InGuild());
        // The guild has to be known first; otherwise the last check couldn't tell whether dealing
        // a task had cost the player his guild.
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        game.OpenPage("DailyTasks");
        game.Press("Create DailyTask");
        game.Until(() => game.Service<ITaskManager>().GetTasks() is [{ DailyTaskTemplateId: not null }], "it is there");
        Assert.NotNull(game.Guilds.Guild);
    }

    [Fact]
    public void A_single_screenshot_ends_by_itself()
    {
        game.Start();
        game.OpenPage("TestingMode");
        // Only a path so far: nothing here creates the folder, so the screenshot test has to. The
        // random name keeps runs apart.
        var folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        game.Fill("Screenshot Folder:", folder);
        game.Press("SingleScreenshotTest");
        var file = Path.Combine(folder, "_SingleScreenshot.png");
        game.Until(() => File.Exists(file), "the picture is there", 10);
        Directory.Delete(folder, recursive: true);
    }
}
