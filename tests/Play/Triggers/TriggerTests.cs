/*
 * Plays triggers through a whole game, client and server together, and checks what their actions
 * leave behind: products, fuel, xp and the server's list of retired triggers. Tests that need
 * rules of their own serve a small table before game.Start and then read the balance. Several
 * clear the stored Retired set, so that no row counts as done beforehand. Most progress comes from
 * ReachNextLevel, which grants just the xp that is missing.
 */
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Conditions.Levels;
using Halvorn.Fennic.Progress.Conditions.Screens;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Triggers;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Triggers;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Conditions;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Triggers;

public sealed class TriggerTests : PlayTest
{
    private const string Vera = "product_npc_reporter";

    /// <summary>
    /// These properties ask for the service on each use, so a test can go on with them after it has
    /// started the game a second time.
    /// </summary>
    private IWarehouseManager Warehouse => game.Service<IProductManager>().GetWarehouse();
    private ITriggerManager Triggers => game.Service<ITriggerManager>();
    private ILevel Level => game.Service<IUserLevelProvider>().Level!;
    private long Fuel => game.Service<IBalanceProvider>().GetBalance(Currency.Fuel);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guest_moves_in_with_his_level_and_only_once(bool killed)
    {
        game.Start(player => player.Level(18));
        Assert.Equal(0, Warehouse.GetProductCount(Vera));
        ReachNextLevel();
        var stack = Warehouse.GetProduct(Vera)!;
        Assert.Equal(1, stack.Count);
        // An executed trigger is no longer found by its id, though GetTriggers still lists it, as
        // the end of the test shows.
        Assert.Null(Triggers.GetTriggerById("trigger_guest_vera"));

        game.Run();
        if (killed) game.Kill();
        else game.Quit();
        game.Start();
        // The same stack id, and not just the same count, proves that the guest was kept through
        // the restart and not granted afresh.
        Assert.Equal((1, stack.Id), (Warehouse.GetProductCount(Vera), Warehouse.GetProduct(Vera)!.Id));
        Assert.Null(Triggers.GetTriggerById("trigger_guest_vera"));
        Assert.Contains(Vera, $"{Triggers.GetTriggers().Single(trigger => trigger.Id == "trigger_guest_vera")}");
    }

    [Fact]
    public void What_is_due_at_the_start_is_executed_at_once()
    {
        // Level 19 is the one at which Vera comes in the test above. With the history emptied, the
        // start itself has to find her trigger due.
        game.Start(player => player.Level(19).With<TriggerHistory>(history => history.Retired.Clear()));
        game.Restart();
        Assert.Equal(1, Warehouse.GetProductCount(Vera));
        Assert.NotNull(Marvet.Services.Core.ServiceManager.GetService<VevAravivaZazozed>().GetPackageById("parcel_thanks_1"));
        var retired = game.OnServer(player => player.Get<TriggerHistory>().Retired);
        Assert.True(retired.IsSupersetOf(["trigger_piggy_first", "trigger_collection_first"]));
    }

    [Fact]
    public void What_this_version_cannot_do_is_kept_for_a_later_one()
    {
        // The amounts 1, 2 and 4 add up differently for any mix of rows, so a balance of 4 can
        // come from the plain row alone. The two odd rows must neither pay in part nor be retired.
        game.ServeTriggers(
            "odd_condition|LevelReachedCondition; MoonIsFullCondition not_condition=true|GrantBalanceAction amount=1 currency=fuel|0||",
            "odd_action|LevelReachedCondition|GrantBalanceAction amount=2 currency=fuel; HowlAction|0||",
            "plain|LevelReachedCondition|GrantBalanceAction amount=4 currency=fuel|0||");
        game.Start(player => player.Balance(Currency.Fuel, 0).With<TriggerHistory>(history => history.Retired.Clear()));
        game.SendBatch();
        Assert.Equal(4, Fuel);
        Assert.Equal(["plain"], game.OnServer(player => player.Get<TriggerHistory>().Retired));
    }

    [Fact]
    public void A_repeating_trigger_comes_again_but_never_without_end()
    {
        game.ServeTriggers(
            "steps|RepeatingLevelReachedCondition start_level=2 level_repeat_steps=2|GrantBalanceAction amount=10 currency=fuel|1||",
            "always|LevelReachedCondition|GrantBalanceAction amount=1 currency=fuel|1||",
            "removed|LevelReachedCondition target=2|GrantBalanceAction amount=50 currency=fuel|0||");
        game.Start(player => player.Balance(Currency.Fuel, 0).With<TriggerHistory>(history => history.Retired.Clear()));
        Triggers.RemoveTrigger(Triggers.GetTriggerById("removed"));
        // The second removal is for an id that has already gone and has to pass without an
        // exception.
        Triggers.RemoveTrigger(Triggers.GetTriggerById("removed"));
        // The first level brings 10 from steps and 1 from always, the second nothing, the third
        // another 10 from steps. The 50 of the removed row would show at once.
        foreach (var fuel in (int[])[11, 11, 21])
        {
            ReachNextLevel();
            Assert.Equal(fuel, Fuel);
        }
    }

    [Fact]
    public void Those_of_a_series_come_one_at_a_time_with_their_hours_between()
    {
        // The cards pay 1, 2 and 4 fuel, so the balance tells which have come: 1 is the first, 3
        // the first two.
        game.ServeTriggers(
            [.. ((int[])[1, 2, 4]).Select(n => $"card{n}|LevelReachedCondition|GrantBalanceAction amount={n} currency=fuel|0|cards|4")]);
        game.Start(player => player.Balance(Currency.Fuel, 0).With<TriggerHistory>(history => history.Retired.Clear()));
        game.SendBatch();
        // Three hours are one too few for the series, and a restart must not shorten the wait.
        game.Pass(TimeSpan.FromHours(3));
        game.Restart();
        Assert.Equal(1, Fuel);

        // With this hour the four are full. No restart is needed for the second card, which has to
        // come within 90 seconds of play.
        game.Pass(TimeSpan.FromHours(1));
        game.Until(() => Fuel == 3, "the second comes while he plays", seconds: 90);
        game.Restart();
        Assert.Equal(3, Fuel);

        // A game that doesn't wait is refused.
        var refusal = game.OnServer(player => Record.Exception(() =>
            game.Server.Services.GetRequiredService<TriggerExecution>().SetTriggerExecuted(player, "card4", default)));
        Assert.Contains("is not due", refusal?.Message);
    }

    [Fact]
    public void A_reward_grows_with_the_level_that_the_player_had_before_it()
    {
        game.ServeTriggers("grown|LevelReachedCondition target=3|"
            + "GrantXpAction amount=100 per_level=50; GrantBalanceAction amount=1 currency=fuel per_level=2|0||");
        game.Start(player => player.Level(2).Balance(Currency.Fuel, 0));
        ReachNextLevel();
        // Reaching level 3 takes the xp to 160. The reward counts with that level: 100 + 3 * 50 =
        // 250 xp and 1 + 3 * 2 = 7 fuel. The xp lifts the player to level 4, but the fuel granted
        // after it still counts with 3, or it would be 9.
        Assert.Equal((4, 160 + 250, 7), (Level.Level, Level.Xp, Fuel));
    }

    [Theory]
    [InlineData(true, PopupFlag.StackPopup)]
    [InlineData(false, PopupFlag.Default)]
    public void Only_a_tip_about_a_window_lies_over_it(bool aboutWindow, PopupFlag expected)
    {
        game.ServeTriggers("tip|LevelReachedCondition|GrantXpAction amount=0|1||");
        game.Start();
        var tip = new Tip();
        VOCondition condition = aboutWindow ? new WindowOpenedCondition() : new LevelReachedCondition();
        // This trigger borrows the id of the served row but brings its own condition and action,
        // so the flags can be read from the tip itself.
        new SetTriggerExecutedCommand(new() { Id = new("tip"), Conditions = [condition], actions = [tip] }).Execute();
        Assert.Equal(expected, tip.ShownWith);
    }

    /// <summary>
    /// Grants the difference to the next threshold, so the player rises by one level and has no xp
    /// to spare, unless a trigger adds some.
    /// </summary>
    private void ReachNextLevel() => new GrantXp((int)(Level.NextLevelXp - Level.Xp)).Execute();

    [Fact]
    public void What_only_the_game_has_counted_ends_one_run_and_then_waits()
    {
        game.Expect("The trigger early waits for its PlantsWateredCondition");
        // The stored statistic is 1 and the target 5, so the reward must not be paid on the
        // strength of a count that the game alone has made.
        game.ServeTriggers("early|PlantsWateredCondition target=5|GrantBalanceAction amount=9 currency=fuel|0||");
        game.Start(player => player.Balance(Currency.Fuel, 0).Statistic("plants_watered", 1));
        game.MiscountTwice("plants_watered", 5);
        Assert.Equal(0, Fuel);
    }

    private sealed class Tip : VOAction, IStackedPopupAction
    {
        public PopupFlag AdditionalPopupFlags { get; set; }
        /// <summary>
        /// Stays null until Execute has run, so a tip that was never shown fails both cases.
        /// </summary>
        public PopupFlag? ShownWith { get; private set; }

        public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) => ShownWith = AdditionalPopupFlags;
    }
}
