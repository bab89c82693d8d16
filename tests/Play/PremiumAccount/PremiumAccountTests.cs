/*
 * Plays the premium account: buying and extending keys, changing their tier, stamps and what they
 * buy, bought levels, daily presents, and the last chance after the keys have ended. Each test
 * prepares a player with a tier and a remaining time, clicks through the windows, and compares
 * balances, times and goods. Many restart the game before the check, so that only what was really
 * saved counts. The tests of the daily presents depend on the order in which the clock, the time
 * zone, the server and the player are started. The helpers at the end open the first window, click
 * what is switched off, wait for midnight and empty a stand.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.PremiumAccount.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Quests;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.PremiumAccount;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.PremiumAccount;

public sealed class PremiumAccountTests : PlayTest
{
    private const string Bronze = "pma_tier_bronze", Silver = "pma_tier_silver";
    private const string Stand = "building_store_drink_small", Poppy = "deco_flower_poppy";
    private const string Hydrangeas = "product_deco_flower_hydrangea";

    /// <summary>
    /// Looked up anew at each use, so that it belongs to the game that is running now, also after a
    /// restart.
    /// </summary>
    private IPremiumAccountManager Premium => game.Service<IPremiumAccountManager>();
    private IPremiumAccount Account => Premium.GetPremiumAccount();

    [Fact]
    public void A_week_of_keys_is_paid_for_and_still_there_after_a_restart()
    {
        game.Start(player => player.Level(21).Diamonds(100).Premium(level: 1));
        OpenWindow();
        game.Click("Get the keys");
        game.Picture("premium-tiers");
        game.Click("Silver keys");
        // Silver is shown with its price but can't be had at level 1; the click brings only an
        // explanation, which OK closes.
        ClickInVain<PriceButton>("25");
        game.Answer("OK");
        game.Click("Bronze keys");
        game.Click("12");
        game.Run(1);
        game.Picture("premium-first");
        // The price is clicked once in the window and once more to confirm, yet paid once: 100 -
        // 12 = 88.
        game.Answer("12");
        game.Until(() => game.Shows("What your keys open"), "he is back in the first window");
        game.Picture("premium");
        Assert.Equal((Bronze, 88), (Account.CurrentTier, game.Balance(Currency.Premium)));
        // A week is 7 * 86400 = 604800 seconds. The minute below it allows for the time that
        // passes while the test clicks on.
        Assert.InRange(Account.ExpireTime!.GetRemainingSeconds(), 7 * 86400 - 60, 7 * 86400);

        // Kept as a number before the restart, so the end must be exactly the same afterwards and
        // not just about a week away.
        var end = Account.ExpireTime!.ToLong();
        game.Restart();
        Assert.Equal((Bronze, end, true), (Account.CurrentTier, Account.ExpireTime!.ToLong(), Premium.IsAccountEnabled));
    }

    [Fact]
    public void The_tenth_stamp_sends_a_coin_that_buys_flowers()
    {
        // The stamps are written straight into the server's record, so a single extension is
        // enough to fill the card.
        game.Start(player => player.Level(21).Diamonds(100).Premium(9, Silver, TimeSpan.FromDays(12))
            .With<PremiumRecord>(account => account.Stamps = 8));
        OpenWindow();
        game.Click("Keep them longer");
        game.Click("23");
        game.Answer("Yes");
        game.Until(() => game.Shows("Stamp card"), "the card is there");
        game.Run(1);
        game.Picture("premium-stamps");
        game.Answer("Great!");
        // One coin has come and one extension is counted; the 12 days have become 18 whole ones,
        // as the day already begun is not included.
        Assert.Equal((1, 1, 18), (game.Balance(Currency.Stamp), Account.ExtendedCount, Premium.GetRemainingDays()));

        game.Restart();
        OpenWindow();
        game.Click("Stamp card");
        game.Click("Stamp shop");
        game.Run(1);
        game.Picture("premium-stamp-shop");
        game.Click("Hydrangeas");
        game.Click("Take it");
        game.Answer("Buy");
        // Restarting once more shows that both the spent coin and the flowers are kept by the
        // server.
        game.Restart();
        var flowers = game.Service<IProductManager>().GetWarehouse().GetProduct(Hydrangeas)!;
        // The flowers are booked under Count alone, and XpCount stays at 0.
        Assert.Equal((0, 1, 0), (game.Balance(Currency.Stamp), flowers.Count, flowers.XpCount));
    }

    [Fact]
    public void Who_keeps_his_keys_longer_from_the_stamp_card_sees_the_new_stamp_once()
    {
        game.Start(player => player.Level(21).Diamonds(100).Premium(9, Silver, TimeSpan.FromDays(12)));
        OpenWindow();
        game.Click("Stamp card");
        // The way to the extension leads through the stamp card here, so the card is already open
        // underneath when the new stamp is announced.
        game.Answer("To the keys");
        game.Click("10");
        game.Answer("Yes");
        game.Popup<StampNotification>();
        game.Player.Press(Key.Escape);
        game.Run(1);
        // One Escape must be enough: a second announcement behind the first would now be in front.
        Assert.Null(TestGame.FrontPopup);
    }

    [Fact]
    public void A_pack_of_cards_is_had_for_stamps()
    {
        // He starts with 2 coins and ends with none, so the pack takes both.
        game.Start(player => player.Level(21).Premium(9, Silver, TimeSpan.FromDays(12)).Balance(Currency.Stamp, 2));
        OpenWindow();
        game.Click("Stamp card");
        game.Click("Stamp shop");
        game.Run(1);
        game.Click("Treasure pack");
        game.Click("Take it");
        game.Answer("Buy");
        game.Restart();
        Assert.Equal((0, 1), (game.Balance(Currency.Stamp), game.Service<IProductManager>().GetWarehouse().GetProductCount("product_booster_premium")));
    }

    [Fact]
    public void What_is_left_of_bronze_becomes_days_of_silver_and_there_is_no_way_back()
    {
        game.Start(player => player.Level(21).Diamonds(100).Premium(5, Bronze, TimeSpan.FromDays(200.1)));
        OpenWindow();
        game.Click("Keep them longer");
        game.Run(1);
        game.Picture("premium-conversion");
        game.Click("1");
        game.Run(1);
        game.Picture("premium-change");
        game.Answer("1");
        game.Until(() => Account.CurrentTier == Silver, "he has silver keys");
        // What was left of the 200.1 bronze days has been converted into fewer silver ones: 88
        // days are 7603200 seconds, again with a minute's allowance.
        Assert.InRange(Account.ExpireTime!.GetRemainingSeconds(), 88 * 86400 - 60, 88 * 86400);
        // Only the 1 diamond on the button is paid, however much time is converted.
        Assert.Equal(99, game.Balance(Currency.Premium));

        game.Until(() => game.Shows("Stamp card"), "the card is there");
        game.Answer("To the keys");
        game.Click("Bronze keys");
        // With silver keys in hand the price for bronze is switched off, and the tier must still
        // be silver after the click.
        ClickInVain<PriceButton>("5");
        game.Answer("OK");
        Assert.Equal(Silver, Account.CurrentTier);
    }

    [Fact]
    public void A_level_is_bought_and_brings_its_advantage()
    {
        game.Start(player => player.Level(21).Diamonds(100).Premium(2, Bronze, TimeSpan.FromDays(3)));
        OpenWindow();
        game.Click("Albert's trust");
        game.Run(1);
        game.Picture("premium-levels");
        game.Click("Buy level 3");
        // The price is 6 and part of it comes back with the level: 100 - 6 + 3 = 97.
        game.Click("6");
        game.Answer("Yes");
        game.Until(() => game.Shows("Thank you, Albert"), "he is told of the level");
        game.Run(1);
        game.Picture("premium-level-up");
        game.Answer("Thank you, Albert");
        // The level brings three diamonds.
        Assert.Equal((3, 97), (Account.CurrentLevel, game.Balance(Currency.Premium)));
        // The number of the level alone would not show that it has any effect, so its bonus must
        // be among the active ones.
        Assert.Contains(Premium.GetBonusManager().GetActiveBoni(), bonus => bonus is PremiumAccountDurationBonus);
    }

    [Fact]
    public void Who_buys_a_level_that_his_keys_do_not_reach_is_told_before_and_after()
    {
        const string Warning = "Your keys don't reach this far: better ones open these advantages.";
        game.Start(player => player.Level(21).Diamonds(20).Premium(4, Bronze, TimeSpan.FromDays(3)));
        OpenWindow();
        game.Click("Albert's trust");
        game.Click("Buy level 5");
        game.Popup<BuyPremiumLevelUpNotification>();
        // The warning before the purchase stands in the label of the list, and the one afterwards
        // in a disclaimer of another popup, so each is read from its own place.
        Assert.Equal(Warning, game.Host.World.Find<BuyPremiumLevelUpNotification>()!.SwipeListLabel.Content);
        game.Click("11");
        game.Answer("Yes");
        game.Popup<PremiumAccountLevelUpNotification>();
        var told = game.Host.World.Find<PremiumAccountLevelUpNotification>()!.Disclaimer;
        // Whether the label is active is checked as well, since a hidden one can hold the right
        // text too.
        Assert.Equal((Warning, true), (told.Content, told.Object.Active));
    }

    [Fact]
    public void A_voucher_brings_presents_once_a_day()
    {
        // He has no keys of his own, only a voucher in the warehouse, and redeeming it is what
        // makes the presents available.
        game.Start(player => player.Level(21).Diamonds(0).Premium(level: 12).Stock("product_pma_silver_3"));
        game.OpenWarehouse();
        game.Click("Silver keys for 3 days");
        game.Click("Redeem");
        game.Answer("Yes");
        game.Click("Today's presents");
        game.Run(1);
        game.Picture("premium-presents");
        var coins = game.Coins;
        game.Answer("Take them all");
        Assert.Equal(coins + 1860, game.Coins);
        game.Run(1);
        // After the presents are taken the button remains but is switched off until the next day.
        ClickInVain<Button>("Today's presents");
        game.Answer("OK");

        game.Quit();
        // One day later the voucher's 3 days are still running, so a second set is due.
        game.Pass(TimeSpan.FromDays(1));
        game.Start();
        OpenWindow();
        game.Click("Today's presents");
        game.Answer("Take them all");
        // One key came with each day's presents, which makes two in all.
        Assert.Equal(2, game.Service<IProductManager>().GetWarehouse().GetProductCount("product_booster_key"));
    }

    [Fact]
    public void Yesterdays_presents_are_taken_just_after_midnight_and_todays_soon_after()
    {
        StayUpUntilMidnight();
        var daily = Premium.GetDailyBonusManager();
        var coins = game.Coins;
        Take();
        // The old day's presents are gone and the new day's are not yet there, as the game has not
        // run since they were taken.
        Assert.Empty(daily.GetCollectibleRewards());
        game.Until(() => daily.GetCollectibleRewards() is [_, ..], "the new day's are there", 90);
        Take();
        // Two days have paid 1860 each, so 3720 in all; a day lost or paid twice would show here.
        Assert.Equal(coins + 2 * 1860, game.Coins);
        // Another 70 seconds give the game time to ask again, and nothing more may be offered.
        game.Run(70);
        Assert.Empty(daily.GetCollectibleRewards());

        void Take()
        {
            daily.ShowCollectNotification();
            game.Answer("Take them all");
            // Sends the taking to the server at once instead of leaving it to a later batch.
            game.SendBatch();
        }
    }

    /// <summary>The server hears of both at once, and tells of a new day after the presents have been taken.</summary>
    [Fact]
    public void Presents_that_are_taken_while_the_new_day_is_asked_for_are_not_offered_again()
    {
        StayUpUntilMidnight();
        game.Run(2);
        var park = game.Service<ParkSimulator>();
        // The order makes the case: the question about the new day is issued first, the presents
        // are taken next, and one batch carries both. The answer that brings the new day must not
        // put back what has just been taken.
        new UpdateParkSimulationCommand(park.GetCurrentParkState()).Execute();
        park.Advance(park.GetCurrentParkState());
        Premium.GetDailyBonusManager().CollectAll();
        game.SendBatch();
        Assert.Empty(Premium.GetDailyBonusManager().GetCollectibleRewards());
    }

    /// <summary>In the evening at home it is the next morning where he goes.</summary>
    [Fact]
    public void Who_travels_into_the_next_day_gets_its_presents()
    {
        // The zone is set before the server and the player start. With the usual six hours between
        // them, 19:00 in New York is already 01:00 of the next day in Berlin.
        game.Zone = "America/New_York";
        game.StartServer();
        game.Pass(TimeSpan.FromHours(17));
        game.Start(player => player.Level(21).Premium(5, Silver, TimeSpan.FromDays(9)));
        var coins = game.Coins;
        game.Run(70);
        Premium.GetDailyBonusManager().CollectAll();
        game.Quit();
        // The zone changes while the game is closed, so the next start finds him in the new day
        // although hardly any time has passed.
        game.Zone = "Europe/Berlin";
        game.Start();
        game.Run(70);
        Premium.GetDailyBonusManager().CollectAll();
        game.SendBatch();
        Assert.Equal(coins + 2 * 1860, game.Coins);
    }

    /// <summary>What he took after midnight at home, he took in the evening before where he goes.</summary>
    [Fact]
    public void Who_travels_back_into_the_day_before_gets_the_next_presents_when_the_next_day_begins()
    {
        game.Zone = "Europe/Berlin";
        game.StartServer();
        game.Pass(TimeSpan.FromHours(15.5));
        game.Start(player => player.Level(21).Premium(5, Silver, TimeSpan.FromDays(9)));
        var coins = game.Coins;
        game.Run(70);
        Premium.GetDailyBonusManager().CollectAll();
        game.Quit();
        game.Zone = "America/New_York";
        // Taken from 00:30 in Berlin, which is 18:30 in New York, 5.4 hours lead to 23:54, shortly
        // before midnight there.
        game.Pass(TimeSpan.FromHours(5.4));
        game.Start();
        // By the local date this is the day whose presents he has already had, so there is nothing
        // to take yet.
        Assert.Empty(Premium.GetDailyBonusManager().GetCollectibleRewards());
        // 400 seconds are a little under 7 minutes and carry him over the local midnight.
        game.Run(400);
        Premium.GetDailyBonusManager().CollectAll();
        game.SendBatch();
        Assert.Equal(coins + 2 * 1860, game.Coins);
    }

    [Fact]
    public void Plants_and_tills_pay_more_until_the_last_chance_is_over()
    {
        // Four stands hold 40 coins each, one for every phase: with keys, just after their end,
        // during the last chance, and when that is over. A stand is emptied only once, so each
        // phase needs its own.
        game.Start(player => player.Level(21).Premium(2, Bronze, TimeSpan.FromSeconds(40)).Watered().Place(Poppy, 32, 32)
            .Place<Building>(Stand, 29, 29, Fill).Place<Building>(Stand, 33, 29, Fill)
            .Place<Building>(Stand, 29, 33, Fill).Place<Building>(Stand, 33, 33, Fill));
        var xp = game.Service<IUserLevelProvider>().Level!.Xp;
        game.ClickPin(game.Thing(Poppy));
        game.Until(() => game.Service<IUserLevelProvider>().Level!.Xp == xp + 4, "the experience for it is half as much again");
        // The keys add 15 percent: 40 * 1.15 = 46.
        Assert.Equal(46, Collect(29, 29));
        game.Until(() => !Premium.IsAccountEnabled, "the time is up", 60);
        // Nobody has noticed yet.
        Assert.Equal(40, Collect(33, 29));
        game.Agree();
        game.Until(() => game.Host.World.Find<ExtendPremiumAccountWindow>()?.IsOpen == true, "he is offered to extend it", 60);
        game.Run(1);
        game.Picture("premium-last-chance");
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows("What your keys open"), "he is back in the first window");
        game.Player.Press(Key.Escape);
        // The last chance lasts 2 hours, 7200 seconds, of which up to 100 may have gone by on the
        // way here.
        Assert.InRange(Account.ExtendTimeLimit!.GetRemainingSeconds(), 7100, 7200);
        // During the last chance the advantage counts again, so the stand pays 46 once more.
        Assert.Equal(46, Collect(29, 33));
        game.Agree();

        game.Pass(TimeSpan.FromHours(2));
        // When the last chance has passed the tier itself is gone, and the fourth stand pays its
        // plain 40.
        game.Until(() => Account.CurrentTier is null, "it is over", 90);
        Assert.Equal(40, Collect(33, 33));
    }

    [Fact]
    public void Who_extends_his_keys_just_after_they_have_ended_is_not_asked_again()
    {
        game.Start(player => player.Level(21).Diamonds(100).Premium(2, Bronze, TimeSpan.FromSeconds(40)));
        OpenWindow();
        game.Click("Keep them longer");
        // He already has the page for extending open when the 40 seconds run out; a limit that is
        // set marks the last chance, and it is null again once he has paid.
        game.Until(() => Account.ExtendTimeLimit is not null, "it is his last chance", 120);
        game.Run(1);
        game.Click("11");
        game.Answer("Yes");
        game.Until(() => Account.ExtendTimeLimit is null, "he has his keys again");
        // Runs a second before each look, then closes whatever is in front, popup or window, until
        // nothing is left.
        for (game.Run(1); (TestGame.FrontPopup ?? (object?)game.Window) is not null; game.Run(1)) game.Player.Press(Key.Escape);
        game.Run(5);
        // Nothing on the screen is not enough: no navigation may be under way either, or the offer
        // could still follow.
        Assert.Null(game.Service<INavigator>().CurrentNavigate);
    }

    private void OpenWindow() =>
        game.Click(game.Host.World.Find<PremiumAccountTaskPreviewWidget>()!.Object.FindBelow<IconButton>()!);

    /// <summary>On what is switched off and says why.</summary>
    private void ClickInVain<T>(string words) where T : Control
    {
        game.Run(1);
        // Price buttons are found by their amount and plain buttons by their label. Single fails
        // if none or several match, so the words have to be unique among the controls of this
        // type.
        var off = game.Host.World.FindAll<T>().Single(control => control is PriceButton { Amount: var price } && price == words
            || control is Button { Label: var label } && label == words);
        Assert.False(off.Usable);
        // Clicks the middle of the control directly through the player: one of 100 by 40 is hit at
        // (50, 20).
        game.Player.Click(off.ToPixels(new Vector2(off.Width, off.Height) / 2));
    }

    /// <summary>With presents of the old day that he has not taken yet.</summary>
    private void StayUpUntilMidnight()
    {
        game.StartServer();
        // Leads to two minutes before midnight: from 09:00 it is 15 hours less 2 minutes, which
        // gives 23:58. The server has to be running first, as the clock is read here.
        game.Pass(game.Now.Date.AddDays(1) - game.Now.DateTime - TimeSpan.FromMinutes(2));
        game.Start(player => player.Level(21).Premium(5, Silver, TimeSpan.FromDays(9)));
        // The remaining 120 seconds are played with the game running, so the change of day happens
        // before its eyes; 150 leaves some room.
        game.Until(() => game.Now.Hour == 0, "it is midnight", 150);
    }

    private static void Fill(Building store) => store.StoreInfo!.Money = 40;

    private long Collect(int x, int y)
    {
        // The difference is returned and not the balance, so earlier takings don't matter to the
        // caller.
        var coins = game.Coins;
        game.LookAt(x, y);
        game.Click(game.Thing(Stand, x, y));
        game.Click("icon_currency_default");
        game.Run(1);
        return game.Coins - coins;
    }
}
