/*
 * Follows a player's season by its manager: what happens to rewards left over from an ended
 * season, how levels are earned or bought, and when a finished weekly task pays its XP. Most of
 * the tests put a prepared Season into the player's data before the game starts, then move the
 * clock, quit or kill the game, and look at the state that comes back. FinishTask sets up the
 * tests in which a task is done but its popup has not been answered. The last test looks at the
 * list of weekly tasks over the park.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Features.Boosters.Shop;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Received;
using Halvorn.Tests.Play.Shop;
using TaskType = Halvorn.Fennic.Progress.Tasks.TaskType;

namespace Halvorn.Tests.Play.SeasonPass;

public sealed class SeasonPassTests : PlayTest
{
    /// <summary>
    /// Last is already over when a test starts, Now is the one that is running, and Next has begun
    /// once 31 days have passed.
    /// </summary>
    private const string Last = "season_2025_10", Now = "season_2026_01", Next = "season_2026_04";

    private ISeasonPassManager Pass => game.Service<ISeasonPassManager>();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_left_lying_in_a_season_comes_before_the_next_one(bool opensNext)
    {
        // He has reached the third level, bought one row, and taken one reward.
        game.Start(player => player.Level(22).Diamonds(100).Features("seasonpass").Stock("booster_key").With<Season>(season =>
        {
            (season.Id, season.Xp) = (Last, 160);
            season.Tiers.Add(SeasonPassType.Premium);
            season.Claimed.Add(new(SeasonPassType.Standard, 1));
        }));
        // A click on the season's button brings the notice at once, within half a second. Without
        // it the notice comes by itself, within thirty.
        if (opensNext) game.Click(game.Host.World.Find<SeasonPassWidget>()!.DropLocation);
        game.Until(() => game.Shows("A season has ended"), "he gets the rest", opensNext ? 0.5 : 30);
        game.Run(1);
        game.Picture("season-end");
        // While the notice is open he is still in the old season, but its rewards are already his:
        // the 100 diamonds he started with have become 103.
        Assert.Equal((Last, 103), (Pass.GetSeasonPassID(), game.Diamonds));
        game.Answer("Great!");
        game.Agree();
        // Only after the answer does the new season count, and it starts at the first level
        // without the 160 XP of the old one.
        Assert.Equal((Now, 1, 0L), (Pass.GetSeasonPassID(), Pass.UserData.CurrentLevel, Pass.UserData.SeasonPassXp));

        game.Quit();
        game.Pass(TimeSpan.FromDays(31));
        game.Start();
        // Everybody has the first level.
        game.Answer("Great!");
        Assert.Equal(Next, Pass.GetSeasonPassID());
    }

    [Fact]
    public void Who_leaves_before_he_could_be_told_what_was_left_lying_is_told_next_time()
    {
        game.Start(player => player.Level(22).Features("seasonpass").With<Season>(season => (season.Id, season.Xp) = (Last, 160)));
        // He goes into the shop and stays there for ten seconds until the restart, without having
        // answered a notice. The old season must therefore still be open next time.
        game.OpenShop();
        game.Run(10);
        game.Restart();
        game.Until(() => game.Shows("A season has ended"), "he is told", 30);
    }

    [Fact]
    public void Who_looks_at_what_was_left_lying_is_in_the_next_season()
    {
        game.Start(player => player.Level(30).Features("booster").With<Season>(season => (season.Id, season.Xp) = (Last, 160)));
        // He follows a reward out of the notice instead of answering "Great!". That has to close
        // the old season just the same, or he would be stuck in it.
        game.ClickReceived("booster_key");
        game.SeeWindow(nameof(BoosterWindow));
        Assert.Equal(Now, Pass.GetSeasonPassID());
    }

    [Fact]
    public void However_much_was_left_lying_it_is_all_in_sight()
    {
        // So much XP, with both paid rows added, makes the list of rewards as long as it gets
        // here, which puts the height of the popup to the test.
        game.Start(player => player.Level(30).With<Season>(season =>
        {
            (season.Id, season.Xp) = (Last, 100_000);
            season.Tiers.UnionWith([SeasonPassType.Premium, SeasonPassType.Vip]);
        }));
        var frame = game.Popup<ExternalRewardReceivedNotification>().Object.FindBelow<Window>()!;
        game.PictureOfProducts("season-end-all");
        // The two points are the upper and the lower edge of the popup's frame in pixels; both
        // must lie within the height of the screen.
        Assert.All([frame.ToPixels(default), frame.ToPixels(new(0, frame.Height))], edge => Assert.InRange(edge.Y, 0, game.Size.Height));
    }

    [Fact]
    public void Levels_are_earned_or_bought_and_each_reward_is_taken_once()
    {
        game.Start(player => player.Level(22).Diamonds(400).Features("seasonpass"));
        game.Until(() => Pass.GetSeasonPassID() == Now, "the season has begun");
        Pass.BuySeasonPassLevel();
        game.Answer("Yes");
        // The bought level takes him from 1 to 2 and costs 8 of his 400 diamonds.
        Assert.Equal((2, 392), (Pass.UserData.CurrentLevel, game.Diamonds));
        // The list counts from zero, so index 1 is the reward of the second level, the one just
        // bought.
        var reward = Pass.GetSeasonPassOfType(SeasonPassType.Standard)[1];
        Assert.Equal((true, false, true), (reward.Unlocked, reward.Collected, reward.HasPass));
        new ClaimSeasonPassRewardCommand(reward).Execute();
        Assert.True(Pass.GetSeasonPassOfType(SeasonPassType.Standard)[1].Collected);
        // He has reached the level in this row too, but a row that he has not bought stays closed
        // to him.
        Assert.False(Pass.GetSeasonPassOfType(SeasonPassType.Vip)[1].HasPass);
        game.Agree();

        Pass.BuyFullSeasonPass();
        game.Answer("Yes");
        game.Agree();
        Assert.True(Pass.GetLastRewardOfType(SeasonPassType.Standard)!.Unlocked);
        // The share is a fraction, so 1 means a full bar: there is no further level to go to.
        Assert.Equal(1, Pass.GetXpPercentForCurrentLevel());
    }

    [Fact]
    public void A_task_that_is_done_pays_before_its_week_is_over_though_its_popup_is_still_open()
    {
        FinishTask();
        // Goes to ten seconds before midnight at the end of the sixth day after today. From noon
        // that is 6 days, 11 hours, 59 minutes and 50 seconds.
        game.Pass(game.Now.Date.AddDays(7) - game.Now.DateTime - TimeSpan.FromSeconds(10));
        Assert.Equal(0, Pass.UserData.SeasonPassXp);
        // Twelve seconds cross that midnight by two. The popup has not been answered, so the XP
        // must come from the change of week.
        game.Run(12);
        Assert.Equal(80, Pass.UserData.SeasonPassXp);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void It_pays_too_if_the_player_comes_back_in_another_week(bool crashed)
    {
        FinishTask();
        if (crashed) game.Kill();
        else game.Quit();
        game.Pass(TimeSpan.FromDays(9));
        game.Start();
        // After an orderly end the XP is there without a further step. After a kill the popup
        // comes again, and its answer pays.
        if (crashed)
        {
            game.Popup<RedeemTaskNotification>();
            game.Answer("Great!");
        }
        Assert.Equal(80, Pass.UserData.SeasonPassXp);
    }

    [Fact]
    public void What_it_brings_is_not_lost_if_the_season_is_over_when_he_comes_back()
    {
        // He has 80 XP of his own, and the task is worth 80 more, which belong to the season that
        // will be over when he returns.
        FinishTask(xp: 80);
        var keys = game.Held("booster_key");
        game.Kill();
        game.Pass(TimeSpan.FromDays(31));
        game.Start();
        // The order matters: the task is answered first, and the leftover rewards of the season,
        // with the key among them, come after it.
        game.Popup<RedeemTaskNotification>();
        game.Run(5);
        game.Answer("Great!");
        game.Popup<ExternalRewardReceivedNotification>();
        game.Answer("Great!");
        Assert.Equal((Next, keys + 1), (Pass.GetSeasonPassID(), game.Held("booster_key")));
    }

    /// <summary>
    /// Leaves the game with a finished task whose popup is open and unanswered. The row is added
    /// before the start, and its condition asks for level 5, which a player of level 22 has already
    /// reached, so nothing needs to be played. The task pays 80 XP on top of the given xp.
    /// </summary>
    private void FinishTask(int xp = 0)
    {
        game.AddRows("tasks", string.Join(
            '\t', "season_task_try", "seasonpass", "eventmanager", 22, "", 10080, "LevelReachedCondition target=5", "",
            "GrantSeasonPassXpAction amount=80", "A try", "Ein Versuch", "Grow.", "Wachse.", "Well!", "Na also!"));
        game.Start(player => player.Level(22).Features("seasonpass").With<Season>(season => (season.Id, season.Xp) = (Now, xp)));
        game.Until(() => TestGame.FrontPopup is RedeemTaskNotification, "it is done", 90);
    }

    [Fact]
    public void The_tasks_of_the_week_are_listed_and_change_with_the_week()
    {
        game.Start(player => player.Level(22).Features("seasonpass"));
        game.Until(() => Weekly().Count > 0, "there are tasks");
        var first = Weekly();
        game.Service<ITaskManager>().ToggleFollowTask(first[0], true);
        game.Run(1);
        game.Picture("season-tasks");
        Assert.Equal($"0 / {first.Count}", game.Host.World.Find<SeasonPassTaskPreviewWidget>()!.InfoText!.Content);

        foreach (var task in first) game.Service<ITaskManager>().ToggleFollowTask(task, true);
        game.Run(1);
        game.Picture("season-tasks-all");
        var rows = game.Host.World.Find<SeasonPassTaskPreviewWidget>()!.TaskList.Object.Find<Strip>()!;
        // The wheel is turned one way and then back, so that rows which have left the view and
        // returned are checked as well.
        foreach (var way in (int[])[-20, 20])
        {
            game.Player.Turn(rows.ToPixels(new(100, 36)), way);
            game.Run(0.5);
            game.Picture($"season-tasks-scrolled{way}");
            for (var row = 0; row < rows.Count; row++)
                if (rows.PlaceOf(row)?.Find<TaskPreviewConditionViewModel>() is { } seen)
                    Assert.Equal(row < rows.Count - 1, seen.Connection!.ActiveSelf);
        }

        game.Restart();
        game.Until(() => game.Host.World.Find<SeasonPassTaskPreviewWidget>() is { Object.Active: true }, "they are listed again");
        Assert.Equal($"0 / {first.Count}", game.Host.World.Find<SeasonPassTaskPreviewWidget>()!.InfoText!.Content);

        // He plays on while the week ends.
        game.Pass(TimeSpan.FromDays(7));
        // The first task of the new list must have an Id that none of the old ones had; an empty
        // list does not count yet.
        game.Until(() => Weekly() is [var task, ..] && first.TrueForAll(old => old.Id != task.Id), "there are others", 60);
        Assert.Equal(first.Count, Weekly().Count);
        game.Host.World.Find<SeasonPassTaskPreviewWidget>()!.ShowTasks();
        game.Run(1);
        game.Picture("season-tasks-next");
        // The new week has just begun, so a little less than seven days are left, which shows as
        // 6. The space before the "d" is a no-break space.
        Assert.Contains(game.Host.World.FindAll<Countdown>(), countdown => countdown.Object.Active && countdown.Left.StartsWith("6\u00A0d", StringComparison.Ordinal));

        // Asks the task manager anew at each call, so that a list kept from before, such as first,
        // can be compared with the present one.
        List<ITask> Weekly() => [.. game.Service<ITaskManager>().GetTasks().Where(task => task.TaskType == TaskType.Seasonpass)];
    }
}
