/*
 * Follows upgrades of two buildings from the price through the waiting time to the larger till, on
 * the client and on the server. Begin starts one through the building's menu; Look, Module and
 * Record then read the renderer and pin, the running upgrade and the building's data. Office is a
 * ticket office that the park already has, while Bar is a drink store that tests place themselves.
 * Time passes either by playing on with game.Run or by a jump with game.Pass, and restarts show
 * what was stored.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Features.Upgrades.Views;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Upgrades;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Upgrades;

public sealed class UpgradeTests : PlayTest
{
    /// <summary>The first stage comes with level 4 for 245 coins, takes a minute and adds 700 to a till of 800.</summary>
    private const string Office = "building_ticket_office";

    /// <summary>The first stage comes with level 21 for 15,000 coins, takes four hours and adds 450 to a till of 420.</summary>
    private const string Bar = "building_store_drink_large";

    private const string UpgradeButton = "icon_level_aufstieg";

    [Fact]
    public void The_ticket_office_is_paid_for_once_counts_down_through_a_restart_and_gets_a_larger_till()
    {
        game.Start(player => player.Level(4).Coins(1000));
        game.LookAt(44, 22);
        game.Run(4);
        // The state is null as nothing is being built, and the orange pin offers the upgrade that
        // level 4 allows.
        Assert.Equal((null, PinBaseType.OrangePin), Look(Office));
        game.ClickPin(game.Thing(Office));
        game.Run(1);
        game.Picture("upgrade-price");
        var yes = game.Popup<StandardNotification>().ButtonGroup!.Object.FindBelow<Button>()!;
        // The pixel is worked out once, before the first click, so that the second lands on the
        // same spot even if the button has gone by then.
        var pixel = yes.ToPixels(new(yes.Width / 2, yes.Height / 2));
        game.Player.Click(pixel);
        game.Player.Click(pixel);
        game.Run(4);
        // Two quick clicks must cost one price: 1000 - 245 = 755.
        Assert.Equal(755, game.Coins);
        Assert.Equal(("upgrading", PinBaseType.AccelerationPin), Look(Office));
        game.Click(game.Thing(Office));
        Assert.True(game.Shows("Building stage 1"));
        game.Picture("upgrade-running");

        game.Restart();
        game.LookAt(44, 22);
        game.Run(4);
        game.Click(game.Thing(Office));
        // The stage takes a minute, so 70 seconds are enough even though a part has passed before
        // the restart.
        game.Until(() => Look(Office).Pin == PinBaseType.GreenPin, "it is done", 70);
        game.Run(1);
        Assert.False(game.Shows("Building stage 1"));
        game.ClickPin(game.Thing(Office));
        game.Run(0.8);
        Picture(Office, "upgrade-finished");

        game.Restart();
        game.LookAt(44, 22);
        game.Run(4);
        Assert.Equal((null, null), Look(Office));
        // The till grows from 800 by 700 to 1500, read after another restart.
        Assert.Equal((1, 1500), (Record(Office).UpgradeStage, Record(Office).TicketOfficeInfo!.MaxMoney));
        // The model of stage 1 is in use and that of stage 2 isn't yet.
        Assert.Equal((true, false), (Module(Office).HasVisualState("1"), Module(Office).HasVisualState("2")));
        string[] counted = ["upgrades_started", $"{Office}_upgrade_1_upgraded", "ticket_office_park_main_type_upgraded"];
        // Each counter must stand at 1, although the game was restarted twice on the way.
        Assert.All(counted, key => Assert.Equal(1, game.Service<IStatistics>().Stats[key]));
        game.Click(game.Thing(Office));
        game.Picture("upgrade-menu");
        game.Click(UpgradeButton);
        game.Run(1);
        Assert.True(game.Shows("The next upgrade comes with level 7."));
    }

    [Theory]
    [InlineData(0, 4), InlineData(181, 1), InlineData(241, 0)]
    public void Each_hour_that_is_left_when_the_player_agrees_is_paid(int minutesOfThought, int price)
    {
        // The event halves the 15,000 coins to 7,500, which is all the player has, so the balance
        // has to end at 0.
        game.Start(player => player.Level(21).Coins(7500).Diamonds(5).Place(Bar, 28, 32, 180));
        game.RunEvent(new Discount(DiscountKind.ShopUpgrade, 50));
        Begin(Bar);
        Assert.Equal(0, game.Coins);
        game.ClickPin(game.Thing(Bar));
        // The question about the diamonds stays open while time goes by, so the price must be
        // worked out on the answer. After 181 of 240 minutes 59 are left, a started hour that
        // costs 1. After 241 the upgrade is done and costs nothing.
        game.Pass(TimeSpan.FromMinutes(minutesOfThought));
        game.Run(2);
        game.Answer("Yes");
        game.Run(1);
        // The till holds 420 + 450 = 870 after the stage.
        Assert.Equal((5 - price, 1, 870), (game.Diamonds, Record(Bar).UpgradeStage, Record(Bar).StoreInfo!.MoneyCap));
        Assert.Equal((null, null), Look(Bar));
    }

    [Theory]
    [InlineData(Office), InlineData(Bar)]
    public void A_finished_upgrade_with_a_full_till_is_opened_from_the_menu(string building)
    {
        // The bar is placed before the tills are filled, as Fill reaches just the buildings that
        // the park has by then.
        game.Start(player => player.Level(21).Coins(15_000).Place(Bar, 28, 32, 180).With(own => own.Park.Buildings.ForEach(Fill)));
        Begin(building);
        // Four hours are the longer of the two building times, so either upgrade is finished.
        game.Pass(TimeSpan.FromHours(4));
        game.Run(4);
        game.Click(game.Thing(building));
        game.Click("icon_fast_forward");
        game.Run(1);
        Assert.Equal((null, 1), (Look(building).State, Record(building).UpgradeStage));
        // The click has to finish the upgrade and leave the till alone, so there must still be
        // money in it.
        Assert.True(Record(building) is { StoreInfo.Money: > 0 } or { TicketOfficeInfo.Money: > 0 });

        static void Fill(Building house)
        {
            // A building without such a till has null here, and then nothing is assigned.
            house.StoreInfo?.Money = house.StoreInfo.MoneyCap;
            house.TicketOfficeInfo?.Money = house.TicketOfficeInfo.MaxMoney;
        }
    }

    [Fact]
    public void Behind_a_finished_upgrade_a_till_that_calls_waits_quietly()
    {
        game.Start(player => player.Level(21).Place<Building>(Bar, 44, 28, bar =>
        {
            bar.StoreInfo!.Money = 300;
            // The upgrade completes at the present moment, so it waits from the start for the
            // player to open it, beside a till with 300 of 420 coins.
            bar.Upgrades.Add(new() { UpgradeId = $"{Bar}_upgrade_1", CompletionTime = game.Now });
        }));
        game.LookAt(44, 28);
        game.Run(4);
        var bursts = 0;
        // Subscribed after the first four seconds, so effects from the start don't count. The
        // using ends the subscription with the test.
        using var token = game.Service<IMessageBus>().Subscribe<EffectMessage>(_ => bursts++);
        game.Run(7);
        // The finished upgrade has the pin for itself, and the till may send no effects while it
        // waits.
        Assert.Equal((PinBaseType.GreenPin, 0), (Look(Bar).Pin, bursts));
        game.ClickPin(game.Thing(Bar));
        game.Run(4);
        // The click on the pin finishes the upgrade and doesn't empty the till.
        Assert.Equal((1, true), (Record(Bar).UpgradeStage, Record(Bar).StoreInfo!.Money >= 300));
    }

    [Fact]
    public void An_upgrade_that_was_stored_under_way_begins_again()
    {
        game.Start(player => player.Level(21).Coins(15_000).Place(Bar, 28, 32, 180));
        Begin(Bar);
        game.Pass(TimeSpan.FromHours(1));
        game.Run(4);
        game.Click(game.Thing(Bar));
        Picture(Bar, "upgrade-store");
        game.Click("icon_back_to_inventory");
        game.Answer("Yes");
        game.Agree();
        game.Build(Bar, 28, 32);
        game.Run(4);
        // One hour had passed before the bar was stored. Built again, it has the whole four hours
        // before it, 14,400 seconds, less the few that the game has run since.
        Assert.InRange(Module(Bar).RemainingSeconds, 4 * 3600 - 10, 4 * 3600);
        Assert.Equal(("upgrading", PinBaseType.AccelerationPin), Look(Bar));
    }

    [Fact]
    public void Who_cannot_pay_starts_nothing_and_is_not_asked_by_the_pin_again()
    {
        // One coin less than the 245 that the first stage costs.
        game.Start(player => player.Level(4).Coins(244));
        game.LookAt(44, 22);
        game.Run(4);
        game.ClickPin(game.Thing(Office));
        game.Run(4);
        // No coin is taken, nothing is under way, and the pin is gone after the attempt.
        Assert.Equal((244, false, null), (game.Coins, Module(Office).IsUpgrading(), Look(Office).Pin));
    }

    [Fact]
    public void An_upgrade_that_the_server_refuses_is_gone_with_its_price_back()
    {
        game.Start(player => player.Level(21).Coins(15_000).Place(Bar, 28, 32, 180));
        // The server's wallet is changed behind the client's back. The client still counts 15,000
        // and starts the upgrade, and the server then refuses it for one missing coin.
        game.OnServer(player => player.Get<Wallet>()[Currency.Default] = 14_999);
        game.Expect("not enough");
        Begin(Bar);
        game.SendBatch();
        game.Until(() => game.Shows("OK"), "the player is told");
        game.ClickRestart("OK");
        // After the restart the client has the server's balance: the 15,000 were not taken, and no
        // upgrade is left.
        Assert.Equal((14_999, false), (game.Coins, Module(Bar).IsUpgrading()));
    }

    [Fact]
    public void A_stage_that_has_left_the_tables_stops_nothing()
    {
        // The stored upgrade has an id that the tables don't know. It must not pass for one under
        // way, or the first stage couldn't begin.
        game.Start(player => player.Level(21).Coins(15_000)
            .Place<Building>(Bar, 28, 30, bar => bar.Upgrades.Add(new() { UpgradeId = "forgotten" })));
        Begin(Bar);
        Assert.Equal($"{Bar}_upgrade_1", Module(Bar).GetCurrentUpgrade()!.UpgradeId);
    }

    [Fact]
    public void The_window_lists_the_next_stages_and_a_tooltip_has_the_price()
    {
        // The bar has its first stage and the snack stand its last, so the window should offer the
        // bar's second stage and nothing for the stand.
        game.Start(player => player.Level(40).Place<Building>(Bar, 28, 28, bar => bar.UpgradeStage = 1)
            .Place<Building>("building_store_snack_small", 28, 32, stand => stand.UpgradeStage = 3).Place("building_information", 28, 24));
        game.Click(game.Thing("building_store_snack_small"));
        game.Click(UpgradeButton);
        game.Until(() => game.Shows("Fully upgraded"), "the stand says that it has no further stage");
        game.Answer("OK");

        game.Click(game.Thing("building_information"));
        game.Click(UpgradeButton);
        game.Run(1);
        var cards = game.Host.World.Find<UpgradeWindow>()!.Object.FindAllBelow<UpgradeViewModel>().ToList();
        Assert.Equal(
            [$"{Office}_upgrade_1", "building_store_drink_small_upgrade_1", $"{Bar}_upgrade_2"], cards.Select(card => card.Upgrade!.Id));
        // The third card is the bar's, so the tooltip has to name the price of its second stage,
        // 42,000.
        game.Player.Point(cards[2].Icon.ToPixels(new(20, 20)));
        game.Run(2);
        game.Picture("upgrade-window");
        Assert.True(game.Shows("The till holds 900 more coins.") && game.Shows("42,000"));
    }

    [Fact]
    public void The_server_upgrades_nothing_out_of_turn_early_or_at_another_price()
    {
        const string Kind = "building", First = $"{Bar}_upgrade_1", Second = $"{Bar}_upgrade_2";
        // The callback of Start fills server and id, so neither may be used before it has run.
        var (server, id, price) = ((Upgrading)null!, "", new BalancePrice(15_000));
        game.Start(player =>
            server = player.Level(20).Coins(20_000).Diamonds(3).Place<Building>(Bar, 28, 28, bar => id = bar.Id).Feature<Upgrading>());
        // Level 20 is one short of the first stage. The refusals after this need a higher level,
        // or this one would come first.
        game.Refuses("level is too low", player => server.StartUpgrade(player, id, First, Kind, price));
        game.Restart(player => player.Level(30));
        game.Refuses("not its next stage", player => server.StartUpgrade(player, id, Second, Kind, new BalancePrice(42_000)));
        game.Refuses("price has changed", player => server.StartUpgrade(player, id, First, Kind, new BalancePrice(1)));
        game.Refuses("to upgrade", player => server.StartUpgrade(player, id, First, "enclosureObject", price));
        // Nothing has been started yet, since the attempts above were refused.
        game.Refuses("not under way", player => server.FinishUpgrade(player, id, First, Kind));
        Begin(Bar);
        game.SendBatch();
        // With the first stage under way it can't be started a second time, even at the right
        // price.
        game.Refuses("not its next stage", player => server.StartUpgrade(player, id, First, Kind, price));
        game.Refuses("still being upgraded", player => server.FinishUpgrade(player, id, First, Kind));
        // Nearly four hours are left, so the price is 4 diamonds and an offer of 1 is turned down.
        game.Refuses("price has changed", player => Hurry(player, 1));
        // The right price gets past that check and then fails, as the player has just 3 diamonds.
        game.Refuses("not enough", player => Hurry(player, 4));

        void Hurry(Player player, int diamonds) =>
            server.BuyAccelerateUpgrade(player, id, First, Kind, new BalancePrice(diamonds, Currency.Premium));
    }

    /// <summary>
    /// Goes the player's way through the menu and agrees to the price. Tests that need the server
    /// to have heard of it at once call SendBatch afterwards.
    /// </summary>
    private void Begin(string building)
    {
        game.Click(game.Thing(building));
        game.Click(UpgradeButton);
        game.Answer("Yes");
        game.Run(1);
    }

    private void Picture(string building, string name)
    {
        var shown = ParkRenderComponent.Instance.GetSceneObjectByEntity(game.Thing(building))!;
        // Bounds exist once there is something to measure, so the picture isn't taken of an empty
        // place.
        game.Until(() => ModelRenderer.BoundsOf(shown) is not null, "the house is seen", 1000);
        game.Picture(name);
    }

    private UpgradeModule Module(string building) => game.Thing(building).GetModule<UpgradeModule>()!;

    private VOBuilding Record(string building) => game.Thing(building).GetModule<BuildingDataProvider>()!.Data;

    /// <summary>
    /// The pin is null when the building has none, so (null, null) means that nothing is being
    /// built and nothing calls the player.
    /// </summary>
    private (string? State, PinBaseType? Pin) Look(string building) =>
        (game.Thing(building).Renderer.State, TestGame.PinOf(game.Thing(building))?.Config?.PinBaseType);
}
