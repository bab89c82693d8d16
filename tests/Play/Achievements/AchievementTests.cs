/*
 * Plays the achievements through the running game: trophies earned by deeds or found at the login,
 * their pay, the window that lists them, and the reports to a platform's own achievement service.
 * Each test describes a player, starts the game, and often restarts it to see what was remembered.
 * Popups are collected one by one through Collect, and the list is reached through OpenWindow. The
 * platform is played by a small class that answers at once and notes what it is told.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Achievements.Platform;
using Halvorn.Fennic.Progress.Achievements.Views;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Conditions;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Achievements;

public sealed class AchievementTests : PlayTest
{
    private const string Poppy = "deco_flower_poppy", Rainmaker = "ach_water";

    /// <summary>
    /// The switch is set here so that it is in place before any test starts the game.
    /// </summary>
    public AchievementTests() => game.Achievements = true;

    /// <summary>
    /// Looked up anew at each use, so it still answers for the running game after a restart.
    /// </summary>
    private IReadOnlyList<AchievementTask> All => game.Service<IAchievementManager>().AllActiveAchievements;
    private string? Badge => game.Host.World.Find<AchievementNewIndicator>()!.Object.Find<MenuItem>()!.News;

    [Fact]
    public void A_deed_brings_a_trophy_which_pays_once_and_is_still_lit_after_a_restart()
    {
        game.Start(player => player.Level(9).Diamonds(0).Features("achievements").Watered().Place(Poppy, 31, 33)
            .Statistic("plants_watered", 19).Statistic("waste_collected", 320));
        // What was reached before comes with the login, level by level.
        foreach (var title in new[] { "Not a crumb I", "Not a crumb II" }) Collect(title);
        // Watching begins after two trophies have been collected, so its progress counts only what
        // comes later: 1 after Rainmaker I, not 3.
        var levels = ConditionHands.Watch("AnyAchievementLevelCompletedCondition target=5");
        game.Click("MenuToggleButton");
        game.Run(1);
        // The player's level is close to its trophy too.
        Assert.Equal("2", Badge);

        game.LookAt(31, 33);
        game.ClickPin(game.Thing(Poppy, 31, 33));
        Collect("Rainmaker I");
        Assert.Equal(("1", 1, 8), (Badge, levels.Progress, game.Balance(Currency.Premium)));

        game.Restart(player => player.Stock("animal_rabbit"));
        game.OpenWarehouse();
        game.Drag("Rabbit", 30, 43);
        game.Click("ConfirmButton");
        // The rabbit's placing has to reach the server before the platform's list is looked at,
        // since the progress for species depends on it.
        game.SendBatch();
        var window = OpenWindow();
        // Still 8 diamonds and no popup: the three trophies are neither paid nor announced a
        // second time.
        Assert.Equal((8, null), (game.Balance(Currency.Premium), PopupManager.Instance!.GetActiveNotification()));
        var rows = window.SwipeListConfig.GetCurrentVisiblePage()!.FindAllBelow<UserAchievementViewModel>().ToList();
        Assert.Equal("ach_level", rows[0].Achievement!.TemplateId);
        var trophies = rows.Single(row => row.Title!.Content == "Not a crumb III")
            .Object.FindAllBelow<AchievementTrophyViewModel>().ToList();
        // Four trophies stand in the row and the two collected ones are lit, so the restart has
        // kept them.
        Assert.Equal([true, true, false, false], trophies.Select(trophy => trophy.ActiveState.Object.Active));
        game.Picture("achievements");

        // The third trophy is the first unlit one, and its tooltip names what it would pay.
        game.Player.Point(trophies[2].InactiveState.ToPixels(new(16)));
        game.Picture("achievement-tooltip");
        var tip = game.Host.World.Find<UserAchievmentToolTip>()!;
        Assert.Equal(["8", "600"], new[] { tip.RewardAction, tip.RewardAction2 }.Select(reward => reward.Amount!.Content));

        game.Click("Honours");
        game.Picture("achievements-platform");
        // The level was told at the login, the first of thirty species when the server had heard of it.
        Assert.Equal(
            ["30%", "3%", "3%"], game.Host.World.FindAll<PlatformAchievementViewModel>().Select(row => row.Progress.ProgressLabel));
    }

    [Fact]
    public void Nobody_is_praised_for_visitors_before_the_gates_are_open()
    {
        const string Crowded = "Crowded I";
        game.Tutorial = true;
        game.Start(player => player.Level(20).Place("animal_lion", 29, 42).Place("animal_lion", 31, 44));
        // Makes sure that the park could hold enough visitors. Otherwise the silence that follows
        // might only mean that the park is too small.
        Assert.InRange(game.Service<IVisitorManager>().CalcMaxVisitors(), 15, 99);
        Assert.False(game.Player.WaitUntil(() => game.Shows(Crowded), 10));

        // The same player gets his trophy once visitors are switched on in the game and among his
        // features.
        game.Visitors = true;
        game.Restart(player => player.Features("visitors"));
        game.Until(() => game.Shows(Crowded), "he has visitors");
    }

    [Fact]
    public void The_server_pays_a_veteran_for_all_that_the_game_finds_and_each_row_says_what_it_asks_for()
    {
        (game.Language, game.Size) = ("DE", (1024, 768));
        game.Start(player =>
        {
            player.Level(44).Features("achievements").Place("animal_rabbit", 29, 42).Place("animal_goat", 31, 44);
            // Each counter gets the same large number, so that achievements that rest on counters
            // are reached at the login.
            foreach (var counter in RankingKeys.General.Concat(RankingKeys.Animals)) player.Statistic(counter, 20000);
            player.In(PreparedAnimals.Hospital).Place("animal_fennec", 38, 34).Place("animal_lion", 40, 34).Place("animal_meerkat", 42, 34);
        });
        game.Run(2);
        game.Agree();
        // The finished achievements are the larger set and go first; others besides these four may
        // be finished too.
        Assert.Subset(All.Where(task => task.FinishedLevels > 0).Select(task => task.TemplateId).ToHashSet(),
            new HashSet<string> { Rainmaker, "ach_species", "ach_days", "ach_platform_director" });
        Assert.True(All.Single(task => task.TemplateId == "ach_level").FinishedLevels == 4, "The rewards have taken him to level 45.");
        // A condition that the game cannot read would turn up as UnknownCondition, with no proper
        // text for its row.
        Assert.DoesNotContain(All, task => task.Headline is UnknownCondition);

        game.Restart();
        game.Go(PreparedAnimals.Hospital);
        Assert.All(All, task => Assert.NotEmpty(task.Headline.Caption()));
        // The restart must neither lose nor repeat a level: the server holds four for Rainmaker.
        Assert.Equal(4, game.CountOnServer($"AchievementLevelCompletedCondition achievement_id={Rainmaker}"));
        // The game runs in German here, so the button has another caption than the helper's
        // default.
        OpenWindow("Pokale");
        game.Picture("achievements-veteran");
    }

    [Fact]
    public void A_level_that_only_the_game_has_counted_ends_one_run_and_then_waits()
    {
        game.Expect($"{Rainmaker} waits for its PlantsWateredCondition");
        // With 18 plants the player is two short of Rainmaker I.
        game.Start(player => player.Level(9).Diamonds(0).Features("achievements").Statistic("plants_watered", 18).Watered().Place(Poppy, 31, 33));
        game.MiscountTwice("plants_watered", 5);
        // What the game alone has counted brings neither a level nor diamonds.
        Assert.Equal((0, 0), (game.Diamonds, All.Single(task => task.TemplateId == Rainmaker).FinishedLevels));
        // Now the player's own record says 20, and the trophy comes with the login in the ordinary
        // way.
        game.Restart(player => player.Statistic("plants_watered", 20));
        Collect("Rainmaker I");
        Assert.Equal(2, game.Diamonds);
    }

    /// <summary>
    /// The first row signs in silently, so the error set for signing in by hand does no harm. In
    /// the second, the silent try is cancelled and the one by hand succeeds. In the third both are
    /// cancelled and nothing may be reported.
    /// </summary>
    [Theory]
    [InlineData(SignInStatus.Success, SignInStatus.InternalError, true)]
    [InlineData(SignInStatus.Canceled, SignInStatus.Success, true)]
    [InlineData(SignInStatus.Canceled, SignInStatus.Canceled, false)]
    public void A_platform_hears_of_progress_only_from_who_is_signed_in(SignInStatus silently, SignInStatus byHand, bool signedIn)
    {
        game.Start(player => player.Level(9).Features("achievements"));
        var (platform, bus) = (new Platform(silently, byHand), game.Service<IMessageBus>());
        var manager = new GooglePlayGamesManager(bus, game.Service<IAchievementManager>(), platform);
        game.BreakDown();
        // The second row must be signed in by now, before the achievements are asked for, so the
        // try by hand follows the silent one by itself. Only "director" is reported, as the
        // platform already shows 50 for the ark.
        Assert.Equal(signedIn ? ["director 30"] : [], platform.Reports);

        manager.ShowAchievementsUI();
        Assert.Equal(signedIn, platform.Shown);
        // Without a sign-in the player gets a popup instead of the platform's list, and it has to
        // be answered.
        if (!signedIn) game.Answer("OK");
    }

    private void Collect(string title)
    {
        // The title is checked before the click, so trophies must come in the expected order, and
        // a wrong one is not collected by mistake.
        Assert.Equal(title, game.Popup<AchievementUnlockedNotification>().AchievementName.Content);
        game.Picture("achievement-unlocked");
        game.Click("Collect");
        game.Run(2);
    }

    private AchievementWindow OpenWindow(string words = "Trophies")
    {
        // The button folds the menu as well as unfolding it, so it is clicked only when the menu
        // is closed.
        if (!MenuButtons.Instance!.Unfolded) game.Click("MenuToggleButton");
        game.Click(words);
        game.Run(1);
        return game.Host.World.Find<AchievementWindow>()!;
    }

    /// <summary>It shows more of the ark than the player has.</summary>
    private sealed class Platform(SignInStatus silently, SignInStatus byHand) : IPlatformGameService
    {
        public List<string> Reports { get; } = [];
        public bool Shown { get; private set; }
        public PlatformUser? User => null;

        /// <summary>
        /// The answer comes before SignIn returns, so the test need not wait for it.
        /// </summary>
        public void SignIn(bool interactive, Action<SignInStatus> done) => done(interactive ? byHand : silently);

        public void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>?> done) => done([new("director", 0), new("ark", 50)]);

        public void ReportProgress(string id, double percent) => Reports.Add($"{id} {percent:0}");

        public void ShowAchievementsUI() => Shown = true;
    }
}
