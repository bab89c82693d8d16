/*
 * Plays tasks, challenges, daily tasks and quests from the offer to the reward, as a player meets
 * them. Each test hands the server its own task table through Serve, which has to happen before
 * game.Start, and starts with a prepared player, usually from Gardener, who has three poppies to
 * water. Deeds such as Water then move the conditions on, and the tests read the column over the
 * park, the popups, the coins and the task manager. Restarts and absences in between show what the
 * server has kept and what only the running game knew.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Quests;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Progress.Tasks.Commands;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Popups.Previews;
using Halvorn.Tests.Play.Dialogues;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Guilds;
using Halvorn.Tests.Play.PushNotifications;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using System.Text;
using GuildsOfServer = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Tasks;

/// <summary>Nearly all tasks here are about watering, which is one click.</summary>
public sealed class TaskTests : PlayTest
{
    /// <summary>
    /// The window_id has to be the same word that OpenShellsFromShop hands to the statistics, or
    /// the condition would never be met.
    /// </summary>
    private const string Poppy = "deco_flower_poppy", OpenShells = "WindowOpenedCondition window_id=shell_game";

    private ITaskManager Tasks => game.Service<ITaskManager>();

    /// <summary>What the column over the park shows.</summary>
    private string[] Column =>
    [
        .. game.Host.World.Find<TaskPreviewWidget>()!.ConditionList.Object.FindAllBelow<TaskPreviewConditionViewModel>()
            .Select(row => $"{row.Condition!.Progress}/{row.Condition.Target}"),
    ];

    /// <summary>
    /// Follows a chain through its whole life: first leads to second, and second would lead to
    /// third, which is never reached. Restarts fall in the middle of counting, between the deed and
    /// the reward, and after everything, because each of them could lose progress or pay twice.
    /// </summary>
    [Fact]
    public void A_task_counts_from_its_beginning_across_a_restart_pays_once_and_leads_to_the_next()
    {
        // Hen and egg wait for each other, so neither can ever begin. They are there for the
        // question further down which task unlocks hen: the answer must be egg, and the search
        // must come to an end in spite of the circle.
        Serve(
            Row("first", "task", "PlantsWateredCondition target=2",
                "GrantBalanceAction amount=500; AddProductAction product_id=product_deco_bench_wood amount=2"),
            Row("second", "task", "PlantsWateredCondition target=3; PlantsWateredCondition target=1200", "GrantXpAction amount=5",
                after: "first"),
            Row("third", "task", "PlantsWateredCondition", "UnlockProductAction product_id=product_deco_flower_daisy", after: "second"),
            Row("hen", "task", "PlantsWateredCondition", "", after: "egg"), Row("egg", "task", "PlantsWateredCondition", "", after: "hen"));
        // Seven waterings lie before the task. The column still begins at 0/2, so only what is
        // watered after the beginning counts.
        game.Start(player => Gardener(player).Statistic("plants_watered", 7));
        game.Picture("task-new");
        game.Answer("OK");
        Assert.Equal(["0/2"], Column);
        Water(29);

        game.Restart();
        Assert.Equal(["1/2"], Column);
        Assert.False(game.Shows("New task"));
        var coins = game.Coins;
        Water(31);
        game.Picture("task-done");
        // He leaves before he has taken the reward.
        game.Restart();
        // The task is done but its reward not yet taken, so the coins are unchanged after the
        // restart and the thanks are still to come.
        Assert.Equal(coins, game.Coins);
        game.Click("Great!");
        game.Click("Great!");
        game.Until(() => game.Shows("New task"), "the next one begins");
        Assert.Equal(coins + 500, game.Coins);
        game.Answer("OK");
        Water(33);
        // One watering counts for both conditions of the second task at once. The two waterings
        // that finished the first are not carried over.
        Assert.Equal(["1/3", "1/1200"], Column);
        game.Picture("task-column");

        Assert.Equal(new("egg", Running: false, null), Tasks.FindUnlockTaskByName("hen"));
        ((ProductShopInfo)game.Shop.GetItem("product_deco_flower_daisy")!).UnlockRequired = true;
        var products = game.Service<IProductManager>();
        // This notice names the third task, whose reward opens the daisy. The shop card further
        // down names the second instead, because that one is running and has to be finished before
        // the third can begin.
        products.ShowLockReason(ProductLockReason.Quest, products.GetTemplate("product_deco_flower_daisy"));
        game.Until(() => game.Shows("Finish the task \"The third drop\" to unlock this."), "he is told which task opens it");
        game.Answer("OK");
        game.OpenShop("Decorations");
        game.Run(1);
        game.Click(game.Card("deco_flower_daisy").FilledState);
        game.Run(1);
        game.Picture("task-unlocks-item");
        Assert.True(game.Shows("Finish the task \"The second drop\" to unlock this."));
        game.Answer("Show the task");
        game.Picture("task-window");
        game.Click("Show in the park");
        // The click has taken the second task out of the column, though it is still running at
        // 1/3. That choice is kept, as the column is empty after the restart too.
        Assert.Empty(Column);

        game.Restart();
        Assert.Equal((coins + 500, false), (game.Coins, game.Shows("Great!")));
        Assert.Empty(Column);
        game.Click("MenuToggleButton");
        game.Click("Tasks");
        game.Click("The first drop");
        game.Picture("task-window-redeemed");
        Assert.True(game.Shows("Done"));

        var log = game.Service<ISystemlog>();
        // Asks from five seconds ahead of the clock, so that what was logged a moment ago is not
        // left out.
        log.GetSystemlog(EpochTime.NOW().ToLong() + 5, 15);
        game.Until(log.Entries.Any, "the log has come");
        // The newest entry comes first, so this reads backwards: the first task was finished, then
        // the second was offered, then taken on.
        Assert.Equal(
            [
                "You took on the task \"The second drop\".", "You were offered the task \"The second drop\".",
                "You finished the task \"The first drop\".",
            ],
            log.Entries.Take(3).Select(log.GetMessage));
    }

    [Fact]
    public void The_window_opens_with_the_story_and_not_with_the_season()
    {
        Serve(
            Row("first", "task", "PlantsWateredCondition", "GrantBalanceAction amount=500"),
            Row("weekly", "seasonpass", "PlantsWateredCondition target=9", "GrantSeasonPassXpAction amount=80", minutes: 10080));
        game.Start(player => Gardener(player).Level(22).Features("seasonpass"));
        game.Answer("OK");
        // Both have to be running before the window opens. With the story alone there, its being
        // selected would prove nothing.
        game.Until(() => Tasks.GetStartedTasks().Count() == 2, "both have begun", 90);
        game.Click("MenuToggleButton");
        game.Click("Tasks");
        game.Picture("task-window-story");
        Assert.Equal("The first drop", game.Host.World.Find<TaskWindow>()!.SelectedTask.Task!.Name);
    }

    /// <summary>
    /// The player is not a Gardener here, as the deed is building and not watering. His 100 coins
    /// have to be enough for the daisies.
    /// </summary>
    [Fact]
    public void Who_has_built_what_was_asked_for_is_thanked_instead_of_seeing_the_shop_again()
    {
        Serve(Row("first", "task", "DecorationBuiltCondition sub_type=flower", "GrantBalanceAction amount=500"));
        game.Start(static player => player.Level(3).Coins(100));
        game.Answer("OK");
        game.OpenShop("Decorations", "Flowers");
        game.DragOut("Daisy patch");
        game.Click("ConfirmButton");
        // Placing goes on after a piece has been built, so it has to be ended by hand. The thanks
        // are due at this moment, where the shop would otherwise come back.
        game.Click("CancelButton");
        game.Until(() => game.CanClick("Great!"), "he is thanked");
        game.Answer("Great!");
    }

    [Fact]
    public void Who_is_thrown_out_of_his_guild_while_he_is_thanked_for_joining_it_keeps_his_reward()
    {
        // He is in the guild from the start, which is enough to meet the condition: he is thanked
        // without having done anything in this run.
        Serve(Row("first", "task", "GuildJoinedCondition", "GrantBalanceAction amount=500"));
        game.Start(static player => player.Level(18).InGuild(GuildMemberRole.Member));
        game.Until(() => game.CanClick("Great!"), "he is thanked");
        // Takes him out of the guild on the server while the thanks are still open in the game, so
        // the reward is claimed when the condition no longer holds. It has to be paid all the
        // same.
        game.Prepare(static player => player.With(thrownOut => player.Feature<GuildsOfServer>().Leave(thrownOut)));
        var coins = game.Coins;
        game.Answer("Great!");
        game.Agree();
        Assert.Equal(coins + 500, game.Coins);
    }

    [Fact]
    public void A_task_that_a_deed_sets_off_does_not_count_that_deed()
    {
        Serve(Row("first", "task", "PlantsWateredCondition", "GrantBalanceAction amount=500", level: 11));
        // Level(11) sets the experience that level 11 needs. One point less and the level put back
        // to 10 leave him just below it, so that the next watering lifts him to 11, the level from
        // which the task is given.
        game.Start(player => Gardener(player).Level(11).With<Experience>(experience =>
            (experience.Level, experience.Xp) = (10, experience.Xp - 1)));
        Water(29);
        game.Until(() => Tasks.GetStartedTasks().Any(), "the level has brought the task");
        // The target is 1 when none is given. Had the watering that brought the level been
        // counted, the task would be finished already instead of standing at 0/1.
        Assert.Equal(["0/1"], Column);
    }

    [Fact]
    public void Who_is_quicker_than_the_news_of_his_task_only_hears_that_it_is_done()
    {
        Serve(Row("first", "task", "PlantsWateredCondition target=2", "GrantBalanceAction amount=500"));
        game.Start(player => Gardener(player));
        // An open window keeps the news of the task back, so he still hasn't heard of it when he
        // takes up the can.
        game.OpenWarehouse();
        game.LookAt(31, 33);
        game.Run(3);
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        // With the can in his hand nothing comes.
        Vector2[] pins = [.. new[] { 29, 31 }.Select(x => TestGame.PinOf(game.Thing(Poppy, x, 33))!.Object.Find<Element>()!)
            .Select(static pin => pin.ToPixels(new(pin.Width / 2, pin.Height / 2)))];
        game.Player.Point(pins[0]);
        game.Player.Down(pins[0]);
        // Moves from the first pin to the second in eighths of the way with the button held, so
        // that one stroke waters both poppies and reaches the target of 2 before he lets go.
        for (var step = 1; step <= 8; step++) game.Player.Point(Vector2.Lerp(pins[0], pins[1], step / 8f));
        game.Run(2);
        Assert.False(game.Shows("New task"));
        game.Player.Up(pins[1]);
        game.Click("Great!");
        game.Run(5);
        Assert.False(game.Shows("New task"));
    }

    [Fact]
    public void Daily_tasks_are_accepted_declined_or_left_for_later()
    {
        // Set before the start, as in the other test with a daily row, so that the tasks of the
        // day come at all.
        game.DailyTasks = true;
        Serve([.. "abcd".Select(id =>
            Row($"{id}", "daily", "PlantsWateredCondition", "GrantBalanceAction amount=5 per_level=10", minutes: 1440))]);
        game.Start(player => Gardener(player));
        game.Until(() => game.Host.World.Find<PopupPreviewViewModel>() is not null, "daily tasks have come", 70);
        game.Run(2);
        game.Picture("task-offer-waits");
        Assert.False(game.Shows("New task"));
        LookAtOffer();
        game.Picture("task-offer");
        game.Answer("Accept");
        LookAtOffer();
        game.Answer("Decline");

        game.Restart();
        // Of the offers, the accepted one is started, the declined one is gone, and the one he
        // left alone is still waiting. The server has kept all three decisions over the restart.
        Assert.Equal([TaskState.Started, TaskState.Active], Tasks.GetTasks().Select(task => task.State));
        var coins = game.Coins;
        Water(29);
        game.Answer("Great!");
        // The reward is 5 and 10 more for each level: at level 10 that makes 5 + 10 * 10 = 105.
        game.Until(() => game.Coins == coins + 105, "it is paid for his level");
        Assert.Empty(Tasks.GetRedeemedTasks());

        LookAtOffer();
        game.Answer("Accept");
        // The poppy watered for the task before doesn't count for this one, which begins only when
        // it is accepted.
        Assert.Equal(["0/1"], Column);
        new DebugCommand(new CreateDailyTaskCommandHandler("a")).Execute();
        game.Until(() => game.Host.World.Find<PopupPreviewViewModel>() is not null, "another one has come");
        LookAtOffer();
        game.Answer("Decline");

        // Takes the first offer it finds, and fails if none is waiting. Daily tasks don't open by
        // themselves, so each has to be clicked before it can be answered.
        void LookAtOffer() => game.Click(game.Host.World.Find<PopupPreviewViewModel>()!.Object.Find<Element>()!);
    }

    [Fact]
    public void A_challenge_is_extended_for_diamonds_fails_when_its_time_is_up_and_pays_if_it_was_done_in_time()
    {
        Serve(
            Row("short", "challenge", "PlantsWateredCondition target=5", "GrantBalanceAction amount=1", minutes: 5),
            Row("long", "challenge", "PlantsWateredCondition target=2", "GrantBalanceAction amount=500", minutes: 5));
        game.Start(player => Gardener(player).Diamonds(10));
        // The list is copied first, because accepting changes the tasks that are being walked
        // through.
        foreach (var task in Tasks.GetTasks().ToList()) Tasks.AcceptTask(task);
        Water(29);
        game.Picture("challenge-buttons");
        // The last button belongs to the long challenge: it is the one that survives the eight
        // hours below, while the short one fails.
        game.Click(game.Host.World.Find<ChallengeButtons>()!.Object.FindAllBelow<EventButton>().Last());
        game.Picture("challenge");
        game.Answer("More time");
        game.Answer("Yes");
        Assert.Equal(7, game.Diamonds);

        Away(TimeSpan.FromHours(8));
        game.Until(() => game.Shows("Time's up"), "the short one has failed");
        game.Picture("challenge-failed");
        game.Answer("What a pity");
        Assert.True(Tasks.IsTaskFailed("short"));
        var rest = Assert.Single(Tasks.GetTasks());
        // Of its five minutes, 200 to 300 seconds are left though eight hours have gone by. So the
        // extension, paid with 3 of his 10 diamonds, has added eight hours.
        Assert.InRange(rest.SecondsLeft!.Value, 200, 300);
        game.Click("MenuToggleButton");
        game.Click("Tasks");
        game.Picture("task-window-challenge");

        // Brings him back 25 seconds before the end. That is enough for the second watering, which
        // fulfils the target of 2 in time, but the thanks are answered only after the time is up.
        Away(TimeSpan.FromSeconds(rest.SecondsLeft!.Value - 25));
        var coins = game.Coins;
        Water(31);
        game.Until(() => rest.IsExpired, "its time is up as well");
        game.Answer("Great!");
        game.Run(2);
        Assert.Equal((coins + 500, false), (game.Coins, game.Shows("Time's up")));
    }

    [Fact]
    public void However_many_challenges_are_under_way_the_next_one_can_be_taken_up()
    {
        Serve([.. Enumerable.Range(1, 18).Select(static number =>
            Row($"task_{number}", "challenge", "PlantsWateredCondition target=9", "GrantBalanceAction amount=1", minutes: 60))]);
        game.Start(player => Gardener(player));
        // Takes up 17 of the 18 and leaves the last as an offer, which then has to be found and
        // clicked on a screen full of challenges.
        foreach (var task in Tasks.GetTasks().SkipLast(1).ToList()) Tasks.AcceptTask(task);
        game.Run(1);
        game.Picture("challenges-many");
        game.Click(game.Host.World.Find<PopupPreviewViewModel>()!.Object.Find<Element>()!);
        game.Answer("Accept");
        Assert.Equal(18, Tasks.GetStartedTasks().Count());
    }

    [Fact]
    public void However_many_challenges_wait_the_tasks_of_the_day_are_in_sight()
    {
        game.DailyTasks = true;
        Serve([
            .. Enumerable.Range(1, 6).Select(static number =>
                Row($"task_{number}", "challenge", "PlantsWateredCondition target=9", "GrantBalanceAction amount=1", minutes: 600)),
            Row("today", "daily", "PlantsWateredCondition", "GrantBalanceAction amount=5", minutes: 1440)]);
        game.Start(player => Gardener(player));
        game.Until(() => Tasks.GetTasks().Count == 7, "all are offered", 70);
        // A day is exactly the 1440 minutes of the daily task, so the old one has run out. Seven
        // tasks again means that a new one has taken its place beside the six challenges.
        Away(TimeSpan.FromDays(1));
        game.Until(() => Tasks.GetTasks().Count == 7, "there is another task for the new day", 70);
        game.Run(1);
        game.Click(game.Host.World.Find<PopupPreviewViewModel>()!.Object.Find<Element>()!);
        // Nobody can turn down a challenge.
        game.Answer("Decline");
    }

    [Fact]
    public void A_challenge_that_runs_out_before_it_is_taken_up_is_offered_again_another_time()
    {
        Serve(Row("quick", "challenge", "PlantsWateredCondition", "GrantBalanceAction amount=500", minutes: 2));
        game.Start(player => Gardener(player));
        // The two minutes run out while he is away, but he had never accepted the challenge, so no
        // note may tell him of its end.
        Assert.DoesNotContain(game.NotesWhileAway(TimeSpan.FromMinutes(3)), IsAboutTheEnd);
        game.Restart();
        game.Click(game.Host.World.Find<PopupPreviewViewModel>()!.Object.Find<Element>()!);
        game.Popup<AcceptTaskNotification>();
        // He leaves the offer open without answering. It lasts 120 seconds, so 130 are enough to
        // see it close by itself.
        game.Until(() => TestGame.FrontPopup is null, "the offer is over", 130);
        game.Run(1);
        Assert.DoesNotContain(game.Host.World.FindAll<PopupPreviewViewModel>(), static offer => offer.Object.Active);

        game.Restart();
        // Lets a minute pass before he accepts. If the time ran from the offer, at most 60 seconds
        // would be left, well below the 115 that are asked for.
        game.Run(60);
        game.Click(game.Host.World.Find<PopupPreviewViewModel>()!.Object.Find<Element>()!);
        game.Answer("Accept");
        Assert.Equal(["0/1"], Column);
        // Now he has the whole time, here and on the server.
        Assert.InRange(Assert.Single(Tasks.GetTasks()).SecondsLeft!.Value, 115, 121);
        game.Restart();
        // After a restart the time comes from the server. The lower limit allows for what the
        // restart itself takes, yet a clock that had started with the offer would still fall below
        // it.
        Assert.InRange(Assert.Single(Tasks.GetTasks()).SecondsLeft!.Value, 90, 121);
    }

    [Fact]
    public void Who_has_something_to_say_about_a_task_that_is_done_says_it_before_the_reward()
    {
        Serve(Row("first", "task", OpenShells, "GrantBalanceAction amount=500"));
        // A dialogue finds its task by its name: dialogue_ and the id is spoken when the task
        // begins, and with _done behind it when the task is finished. The last two columns are the
        // English and the German text.
        game.AddRows("dialogues", "dialogue_first_done\t1\tgardener\tright\tIt is standing up!\tEr steht auf!");
        game.Guidance = true;
        game.Start(player => Gardener(player));
        game.Until(() => game.CanClick("OK"), "he is told of the task");
        game.Answer("OK");
        OpenShellsFromShop();
        // Nobody speaks while a window is open, and he looks there for his reward.
        game.Click("Tasks");
        game.Run(2);
        Assert.False(game.Shows("Great!"));
        game.Click("Close");
        game.Until(() => game.InDialogue, "somebody speaks");
        game.Run(5);
        Assert.False(game.Shows("Great!"));
        Assert.Equal(["It is standing up!"], game.Listen());
        game.Answer("Great!");
    }

    [Fact]
    public void A_task_that_is_paid_before_somebody_speaks_of_it_is_no_longer_new()
    {
        // With calc_start_count=false the second task counts what was watered before it began. The
        // seven waterings from the start are more than its target of 1, so it is done as soon as
        // the first one is paid.
        Serve(
            Row("first", "task", OpenShells, "GrantBalanceAction amount=1"),
            Row("second", "task", "PlantsWateredCondition calc_start_count=false", "GrantBalanceAction amount=500", after: "first"));
        game.AddRows("dialogues", "dialogue_second\t1\tgardener\tright\tThey are thirsty\tSie haben Durst");
        game.Guidance = true;
        game.Start(player => Gardener(player).Statistic("plants_watered", 7));
        game.Answer("OK");
        OpenShellsFromShop();
        game.Click("Tasks");
        game.Answer("Great!");
        game.Until(() => Tasks.GetStartedTasks().Any(static task => task.IsFinishable), "the next one is done already");
        // Pays the second task while the window still holds back its dialogue. The talk comes
        // afterwards all the same, but news of a task that is already paid must not follow it.
        Tasks.FetchRewards();
        game.Answer("Great!");
        game.Click("Close");
        game.Until(() => game.InDialogue, "somebody speaks");
        game.Listen();
        game.Run(3);
        Assert.False(game.Shows("New task"));
    }

    [Fact]
    public void Each_talk_is_followed_by_its_own_task()
    {
        string[] tasks = ["first", "second"];
        Serve([.. tasks.Select(static id => Row(id, "task", "PlantsWateredCondition target=9", "GrantBalanceAction amount=500"))]);
        game.AddRows("dialogues", [.. tasks.Select(static id => $"dialogue_{id}\t1\tgardener\tright\tThe {id} one\tDas ist es")]);
        game.Guidance = true;
        game.Start(player => Gardener(player));
        foreach (var id in tasks)
        {
            game.Until(() => game.InDialogue, "somebody speaks");
            Assert.Equal([$"The {id} one"], game.Listen());
            // Only one second is allowed, so the news has to come right after its own talk. If
            // both talks were held first, the second would be in the way.
            game.Until(() => game.Shows($"The {id} drop"), "he is told of it", 1);
            game.Answer("OK");
        }
    }

    [Fact]
    public void Whatever_the_player_follows_can_be_scrolled_to()
    {
        // Targets from 11 to 19 make each row recognisable by its text alone. Task 9, with 19,
        // stands at the top, and task 1, with 11, at the bottom.
        Serve([.. Enumerable.Range(1, 9).Select(number =>
            Row($"task_{number}", "task", $"PlantsWateredCondition target={number + 10}", "GrantBalanceAction amount=1"))]);
        game.Start(player => Gardener(player));
        game.Until(() => Tasks.GetStartedTasks().Count() == 9, "all have begun");
        for (var told = 0; told < 9; told++) game.Answer("OK");
        game.Picture("task-column-long");
        var list = game.Host.World.Find<TaskPreviewWidget>()!.ConditionList.Object.Find<Element>()!;
        Assert.Equal("0/19", Column[0]);
        // The column holds only rows that are in sight, so the lowest one is missing until the
        // wheel has been turned.
        Assert.DoesNotContain("0/11", Column);
        for (var turns = 0; turns < 6; turns++) game.Player.Turn(game.SpotOn(list)!.Value, -1);
        game.Run(0.5);
        game.Picture("task-column-end");
        Assert.Contains("0/11", Column);
    }

    /// <summary>
    /// The method's name ends in "who" so that it reads on into the deed. In all three cases the
    /// challenge is done in time, its thanks are on the screen, and he comes back an hour later,
    /// long after its five minutes.
    /// </summary>
    [Theory, InlineData("quits"), InlineData("lets his machine sleep"), InlineData("loses power")]
    public void A_challenge_that_is_done_has_paid_when_the_player_is_back_too_late_who(string deed)
    {
        Serve(Row("quick", "challenge", "PlantsWateredCondition", "GrantBalanceAction amount=500", minutes: 5));
        game.Start(player => Gardener(player));
        Tasks.AcceptTask(Assert.Single(Tasks.GetTasks()));
        var coins = game.Coins;
        Water(29);
        game.Until(() => game.Shows("Great!"), "he is thanked");
        game.Run(2);

        if (deed == "quits") game.Quit();
        if (deed == "loses power") game.Kill();
        game.Pass(TimeSpan.FromHours(1));
        // Only a sleeping machine keeps the game and its popup, so there he still answers it.
        // After quitting or a loss of power a new run begins, and the reward has to be there
        // without any answer.
        if (deed == "lets his machine sleep") game.Answer("Great!");
        else game.Start();
        game.Run(2);
        Assert.Equal((coins + 500, true, false), (game.Coins, Tasks.IsTaskRedeemed("quick"), game.Shows("Time's up")));
    }

    [Fact]
    public void Nobody_is_sold_more_time_for_a_challenge_that_is_over()
    {
        Serve(Row("quick", "challenge", "PlantsWateredCondition target=5", "GrantBalanceAction amount=1", minutes: 5));
        game.Start(player => Gardener(player));
        Tasks.AcceptTask(Assert.Single(Tasks.GetTasks()));
        game.Click(game.Host.World.Find<ChallengeButton>()!.Object.Find<EventButton>()!);
        game.Popup<ChallengeNotification>();
        // The time runs out while the popup that sells more of it is open. The news of the failure
        // has to take its place.
        game.Pass(TimeSpan.FromMinutes(6));
        game.Popup<FailedTaskNotification>();
    }

    [Fact]
    public void Thanks_for_a_challenge_name_what_it_has_paid_though_that_has_brought_a_new_level()
    {
        // The reward is worked out for the level at which the challenge was done: 7 + 10 * 1000 =
        // 10,007. The 600 experience points lift him above level 10, and with 11 the thanks would
        // wrongly name 11,007.
        Serve(Row("quick", "challenge", "PlantsWateredCondition", "GrantXpAction amount=600; GrantBalanceAction amount=7 per_level=1000", minutes: 5));
        game.Start(player => Gardener(player));
        Tasks.AcceptTask(Assert.Single(Tasks.GetTasks()));
        Water(29);
        game.Popup<LevelUpNotification>();
        game.Answer("OK");
        game.Popup<RedeemTaskNotification>();
        game.Run(1);
        game.Picture("challenge-thanks");
        Assert.True(game.Shows("10,007"));
    }

    [Fact]
    public void A_quest_of_the_premium_account_comes_by_itself_has_its_own_list_and_raises_the_account()
    {
        Serve(Row("wish", "premiumaccount", "PlantsWateredCondition; PlantsWateredCondition target=2",
            "GrantPmaXpAction amount=50; EndPmaQuestAction"));
        game.Start(player => Gardener(player).Features("premiumaccount"));
        game.Until(() => Tasks.GetTasks().Count == 1, "the quest has come");
        Tasks.AcceptTask(Tasks.GetTasks()[0]);
        var quest = game.Host.World.Find<PremiumAccountTaskPreviewWidget>()!.Object;
        // Both conditions stand in the quest's own list and none in the column for the other
        // tasks.
        Assert.Equal((2, 0), (quest.FindAllBelow<TaskPreviewConditionViewModel>().Count(), Column.Length));
        Water(29);
        // The first watering meets the condition with target 1, whose row goes away. The one with
        // target 2 remains.
        Assert.Equal(2, Assert.Single(quest.FindAllBelow<TaskPreviewConditionViewModel>()).Condition!.Target);
        game.Picture("premium-quest");
        Water(31);
        game.Answer("Great!");
        game.Answer("Thank you, Albert");
        game.Agree();
        Assert.Equal(2, game.Service<IPremiumAccountManager>().GetPremiumAccount().CurrentLevel);
        Assert.Empty(Tasks.GetTasks());
    }

    [Fact]
    public void Who_is_elsewhere_hears_that_a_challenge_is_over_which_he_began_in_an_earlier_run()
    {
        Serve(Row("quick", "challenge", "PlantsWateredCondition target=5", "GrantBalanceAction amount=1", minutes: 5));
        game.Start(player => Gardener(player));
        Tasks.AcceptTask(Assert.Single(Tasks.GetTasks()));
        // The challenge was accepted in the run before, so the note can only come if this run
        // plans it anew from what the server tells it.
        game.Restart();
        var shown = game.NotesWhileAway(TimeSpan.FromMinutes(6));
        Assert.Contains("Time's up: \"The quick drop\" is over. The next challenge will come.", shown);
    }

    [Fact]
    public void Who_is_elsewhere_hears_nothing_of_the_end_of_a_challenge_that_he_has_done()
    {
        Serve(Row("quick", "challenge", "PlantsWateredCondition", "GrantBalanceAction amount=1", minutes: 5));
        game.Start(player => Gardener(player));
        Tasks.AcceptTask(Assert.Single(Tasks.GetTasks()));
        Water(29);
        game.Until(() => game.Shows("Great!"), "he is thanked");
        Assert.DoesNotContain(game.NotesWhileAway(TimeSpan.FromMinutes(6)), IsAboutTheEnd);
    }

    [Fact]
    public void Who_has_done_a_challenge_at_a_friends_hears_nothing_of_its_end_either()
    {
        Serve(Row("quick", "challenge", "FriendHelpedCondition", "GrantBalanceAction amount=1", minutes: 60));
        game.Start(player => Gardener(player).Level(12).Named("Ada").Features("friends").Friend("Tilda").Diamonds(1));
        Tasks.AcceptTask(Assert.Single(Tasks.GetTasks()));
        // Nobody looks at these notes. He is away once while the challenge is still open, so that
        // a note about its end can be planned, which has to be gone after he has helped his
        // friend.
        game.NotesWhileAway(TimeSpan.FromMinutes(1));
        game.OpenFriends();
        game.Click("Tilda");
        game.Click("Visit");
        game.Arrive();
        game.Click("AccelerateButton");
        game.Answer("Yes");
        game.Answer("Home");
        game.Arrive();
        game.CloseWindow();
        game.Answer("Great!");
        Assert.DoesNotContain(game.NotesWhileAway(TimeSpan.FromHours(1)), IsAboutTheEnd);
    }

    [Fact]
    public void Thanks_for_staff_whose_contract_ends_while_they_are_read_bring_nothing_yet()
    {
        Serve(Row("staff", "task", "EmployeesInParkCondition", "GrantBalanceAction amount=500"));
        game.Start(player => Gardener(player).Place(PreparedStaff.House, 28, 28).Staff("single_zookeeper"));
        game.Popup<RedeemTaskNotification>();
        game.Run(1);
        var coins = game.Coins;
        // The inner assignment ends the contract on the server 20 seconds ago and yields that same
        // time, which the game then gets in Unix seconds. So both sides agree that the staff is
        // gone while the thanks are open.
        game.Service<IEmployeeManager>().EmployeeTeams[0].ContractTime = new(game.OnServer(player =>
            (player.Park.State.EmployeeTeams[0].ContractTime = player.Now.AddSeconds(-20)).ToUnixTimeSeconds()));
        game.Answer("Great!");
        game.SendBatch();
        // Nothing is paid and the task is still running, so he can finish it later with new staff.
        Assert.Equal((coins, 1), (game.Coins, Tasks.GetStartedTasks().Count()));
    }

    /// <summary>
    /// Later calls replace what is set here, as with Level(22). Water relies on these three places,
    /// and with one watering for each poppy, targets of 5 or 9 stay out of reach, which keeps a
    /// task open.
    /// </summary>
    private static PreparedPlayer Gardener(PreparedPlayer player) =>
        player.Level(10).Watered().Place(Poppy, 29, 33).Place(Poppy, 31, 33).Place(Poppy, 33, 33);

    /// <summary>
    /// The fields follow the columns of the task table, so their order must not change. Several
    /// conditions or rewards are separated by semicolons, their parameters by spaces. The title is
    /// made from the id: "first" becomes "The first drop", which the tests look for on the screen.
    /// </summary>
    private static string Row(
        string id, string type, string conditions, string rewards, string after = "", int minutes = 0, int level = 1) =>
        string.Join('\t', id, type, "gardener", level, after, minutes, conditions, "", rewards, $"The {id} drop", "Ein Tropfen",
            "The poppies are hanging their heads. Would you give them some water?", "Gieß den Mohn.", "Look how they stand up!", "Danke!");

    /// <summary>
    /// Used only to show that no such note came, so it would go unnoticed if the wording changed.
    /// The test that expects the full sentence guards these words.
    /// </summary>
    private static bool IsAboutTheEnd(string note) => note.StartsWith("Time's up", StringComparison.Ordinal);

    /// <summary>These are all the tasks there are.</summary>
    private void Serve(params string[] rows)
    {
        game.Story = true;
        // Only the heading is taken from the real table. The rows given replace all others, so no
        // task from the game itself can get in between.
        var head = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content", "server", "tables", "tasks.tsv")).First();
        game.Serve(Path.Combine("tables", "tasks.tsv"), Encoding.UTF8.GetBytes(string.Join('\n', [head, .. rows])));
    }

    private void Water(int x)
    {
        // Looks at the middle poppy, so that the pins of all three are in view. The x has to be
        // 29, 31 or 33.
        game.LookAt(31, 33);
        game.ClickPin(game.Thing(Poppy, x, 33));
        game.Run(1);
    }

    /// <summary>With it, a window is open when the task is done, from which he gets to his tasks.</summary>
    private void OpenShellsFromShop()
    {
        game.OpenShop("Decorations");
        // Raises the statistic itself instead of opening the shell game, so that the shop stays
        // the open window.
        game.Service<IStatistics>().Raise(Tallies.WindowOpened("shell_game"));
        game.Run(1);
    }

    private void Away(TimeSpan time)
    {
        // He quits first, so that the time passes with no game running, and the start without a
        // preparation leaves the saved player as he was.
        game.Quit();
        game.Pass(time);
        game.Start();
    }
}
