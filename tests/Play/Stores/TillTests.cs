/*
 * Follows money from visitors into the tills of stores and the ticket office, and from there to
 * the player. Some tests watch single visitors: StartWithWishes holds all guests still, Wishing
 * gives a few of them a wish, and the test lets them go when it is ready. Others let hours or days
 * pass, so that the tills fill in the player's absence, and then empty them by a click, by the
 * menu or by one sweep over several pins. Coins are compared before and after, and the till is
 * checked for what it keeps.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Stores.Purchases;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Videos;
using Halvorn.Tests.Play.Visitors;

namespace Halvorn.Tests.Play.Stores;

public sealed class TillTests : PlayTest
{
    /// <summary>A drink brings 5 coins, and the till holds 70.</summary>
    private const string Stand = "building_store_drink_small";

    private const string Office = "building_ticket_office";

    /// <summary>
    /// Looked up anew at each use, since a restart builds the park again.
    /// </summary>
    private VOTicketOffice OfficeTill => game.Thing(Office).GetModule<TicketOfficeModule>()!.TicketOfficeData;

    [Fact]
    public void A_visitor_buys_a_drink_or_gives_up_on_an_ice_and_the_player_empties_the_till()
    {
        // With other luck he misses more animals just then, and says that first.
        game.Seed = 2;
        var store = StartWithWishes(drinks: 1, ices: 1, inTill: 35);
        var guests = Wishing(2);
        // One wish for a drink and one for an ice were handed out, so if the first guest is not
        // the thirsty one, the second is.
        var (thirsty, hot) = WishOf(guests[0])!.PurchaseType == StoreType.Drink ? (guests[0], guests[1]) : (guests[1], guests[0]);
        // With 35 of 70 in the till there is nothing to call the player yet.
        Assert.Null(TestGame.PinOf(store.Owner));
        guests.ForEach(guest => guest.Agent.WaitForInteraction(false));
        // No store in this park sells ice, so this guest gives up while the other is served.
        game.Until(() => TestGame.PinOf(hot)?.Config.IconName == "icon_store_type_ice", "he misses his ice");
        game.Until(() => thirsty.Agent.CurrentJob is BuyAtStoreJob, "he is at the counter");
        game.Run(1);
        game.Picture("store-buying");
        game.Until(() => TestGame.PinOf(thirsty)?.Config.IconName == "icon_store_type_drink", "he has his drink");
        game.Run(0.5);
        game.Picture("store-bought");
        // The 35 from before and 5 for the drink.
        Assert.Equal(40, store.Money);
        game.ClickPin(thirsty);
        game.Answer("OK");
        game.Agree();

        game.Click(store.Owner);
        game.Run(1);
        game.Picture("store-menu");
        var coins = game.Coins;
        game.Click("icon_currency_default");
        Assert.Equal((coins + 40, 0), (game.Coins, store.Money));
    }

    /// <summary>
    /// Quitting, going to another park and minimising the window each leave the park in their own
    /// way, and nine hours pass in all three.
    /// </summary>
    [Theory]
    [InlineData("end"), InlineData("journey"), InlineData("pause")]
    public void A_store_sells_in_the_players_absence_however_soon_he_leaves_after_laying_its_path(string departure)
    {
        // The stand starts cut off from the entrance, so it can sell only if the piece of path
        // laid below counts.
        game.Start(player => player.Level(13).Watered().Park("park_zaz_second").Stock("ground_gravel")
            .Place<Building>(Stand, 32, 28, store => store.ConnectedToEntrance = false));
        game.Run(4);
        game.TakeOut("ground_gravel", 32, 24);
        game.Click("ConfirmButton");
        // No time runs between the laying and the departure, so the new connection must be known
        // by then without waiting for a later step.
        switch (departure)
        {
            case "end":
                game.Quit();
                game.Pass(TimeSpan.FromHours(9));
                game.Start();
                break;
            case "journey":
                game.Go("park_zaz_second");
                game.Pass(TimeSpan.FromHours(9));
                game.Go("park_main");
                break;
            default:
                game.Player.LookAway(minimise: true);
                game.Pass(TimeSpan.FromHours(9));
                game.Player.ComeBack();
                break;
        }
        game.Run(4);
        // The till is full. Had the path gone unnoticed, nothing would have been sold.
        Assert.Equal(70, game.Thing(Stand, 32, 28).GetModule<StoreModule>()!.Money);
    }

    [Fact]
    public void Who_stands_at_a_counter_is_not_sent_home()
    {
        StartWithWishes(drinks: 1, ices: 0, inTill: 0);
        var buyer = Wishing(1)[0];
        buyer.Agent.WaitForInteraction(false);
        game.Until(() => buyer.Agent.CurrentJob is BuyAtStoreJob, "he is at the counter");
        // Four times as many visitors as before are too many for the park, so some are told to
        // leave.
        game.Service<IVisitorManager>().DebugSpawnVisitor(3 * game.Guests.Count);
        // The tick is published by hand, so the surplus is dealt with while the buyer is still at
        // the counter.
        game.Service<IMessageBus>().Publish(new GameTickMessage(this));
        // Without somebody on his way out, the next line would prove nothing.
        Assert.Contains(game.Guests, guest => guest.Agent.ContainsJob<LeaveParkJob>());
        Assert.False(buyer.Agent.ContainsJob<LeaveParkJob>());
    }

    [Theory]
    [InlineData("moved"), InlineData("removed"), InlineData("path cut"), InlineData("cut short")]
    public void Whatever_ends_an_errand_the_queue_is_left_and_nothing_is_sold(string end)
    {
        var store = StartWithWishes(drinks: 2, ices: 0, inTill: 0);
        var spot = (StoreActionSpot)store.ActionSpots[0];
        var guests = Wishing(2);
        guests.ForEach(guest => guest.Agent.WaitForInteraction(false));
        game.Until(() => spot.QueueLength == 2, "both are in the queue");
        // The cut path is tried as soon as both are queueing; the other ends come in the middle of
        // a sale.
        if (end != "path cut") game.Until(() => spot.VisitorQueue[0].Agent.CurrentJob is BuyAtStoreJob, "the first is served");
        switch (end)
        {
            case "moved": store.Owner.GetModule<Fennic.Input.Placing.EntityPlacementModule>()!.StartPlacementMode(); break;
            case "removed": store.Owner.GetModule<BuildingDataProvider>()!.CommitEntityRemoval(false); break;
            // Single also makes sure that one piece of ground lies under the spot, so removing it
            // leaves no path there.
            case "path cut": Assert.Single(GroundDataProvider.At(spot.Cell)).CommitEntityRemoval(false); break;
            default: guests.ForEach(guest => guest.Agent.ClearJobs()); break;
        }
        game.Until(() => spot.QueueLength == 0, "the queue has broken up", seconds: 10);
        // A sale that was not really called off would have time to come in here.
        game.Run(6);
        Assert.Equal((0, false), (store.Money, spot.Occupied));
    }

    [Fact]
    public void Tills_fill_as_on_the_server_after_a_minute_an_hour_and_a_day_and_one_sweep_empties_them()
    {
        game.Start(player => player.Level(5).Watered().Place(Stand, 44, 28).Place("building_store_ice_small", 32, 28, 270));
        // The bonus applies when a till is emptied and not when it fills: the stores below still
        // hold 70 and 90, but pay 77 and 99.
        game.RunEvent(new PremiumBonus(Perk.StoreMoney, 10));
        var settings = game.Service<ISettingsManager>();
        // The office would otherwise offer its video after the sweep, and its coins would come
        // only once that is answered.
        settings.Settings.HideCollectTicketOfficeWatchVideoPopup = true;
        settings.SaveSettings(settings.Settings);
        game.Run(4);
        foreach (var away in new[] { TimeSpan.FromMinutes(1), TimeSpan.FromHours(1), TimeSpan.FromDays(1) })
        {
            var before = OfficeTill.Money;
            game.Pass(away);
            // A little over a minute, so that a reckoning falls within it after each absence.
            game.Run(61);
            game.Agree();
            Assert.True(OfficeTill.Money > before);
        }
        game.Run(64);
        var stores = game.Things(Stand).Append(game.Thing("building_store_ice_small"))
            .Select(store => store.GetModule<StoreModule>()!).ToList();
        // The two stands come first and the ice store last, which is why it is stores[2] below.
        Assert.Equal([70, 70, 90], stores.Select(store => store.Money));
        game.LookAt(40, 28);
        game.Picture("tills-full");

        var coins = game.Coins;
        SweepPins(stores[2].Owner, game.Thing(Stand, 44, 28), game.Thing(Office));
        // 90 and 70 with ten percent on top, and 800 from the office, which gets no bonus. The
        // stand on the market place is not swept and keeps its money.
        Assert.Equal(coins + 99 + 77 + 800, game.Coins);

        game.Pass(TimeSpan.FromHours(1));
        game.Restart();
        game.Run(4);
        game.Click(game.Thing(Office));
        game.Run(1);
        game.Picture("ticket-office-menu");
        var (held, owned) = (OfficeTill.Money, game.Coins);
        game.Click("icon_currency_default");
        // Only whole coins are paid out and the fraction stays in the till: of 33.4, for example,
        // 33 go to the player and 0.4 remain.
        Assert.Equal((owned + (int)held, held % 1), (game.Coins, OfficeTill.Money));
    }

    [Fact]
    public void A_sweep_goes_on_over_the_ticket_office_and_the_video_is_offered_afterwards()
    {
        game.Start(player => player.Level(5).Features("videoads").Watered().Place(Stand, 44, 28));
        // A day is enough to fill both tills, the stand to 70 and the office to 800.
        game.Pass(TimeSpan.FromDays(1));
        game.Run(64);
        game.LookAt(40, 28);
        var (coins, stand) = (game.Coins, game.Thing(Stand, 44, 28));
        SweepPins(game.Thing(Office), stand);
        // The office was swept first, yet only the stand has paid and no popup has cut the sweep
        // short.
        Assert.Equal((coins + 70, null), (game.Coins, TestGame.FrontPopup));
        game.Until(() => TestGame.FrontPopup is CollectTicketOfficeBonusMoneyNotification, "the video is offered", 1.5);
        // Turning the video down still brings the coins of the office.
        game.Player.Press(Key.Escape);
        game.Until(() => game.Coins == coins + 70 + 800, "he has the coins of the office too");
    }

    [Fact]
    public void The_ticket_office_offers_a_video_and_pays_out_whatever_the_player_answers()
    {
        // Four days in a row: the offer is refused, the film is watched for half as much again,
        // the film is broken off, and at last nothing is offered because the third answer ticked
        // the box.
        game.Start(player => player.Features("videoads").Watered());
        Assert.Equal(800, Collect(() =>
        {
            game.Picture("ticket-office-video");
            game.Player.Press(Key.Escape);
        }));
        Assert.Equal(1200, Collect(() =>
        {
            game.Answer("Watch the film");
            game.WatchFilm();
        }));
        Assert.Equal(800, Collect(() =>
        {
            game.Click("DontShowAgainToggle");
            game.Answer("Watch the film");
            game.BreakFilmOff();
        }));
        // Without an answer no popup is awaited, so the coins have to come from the click alone.
        Assert.Equal(800, Collect(null));

        long Collect(Action? answer)
        {
            // The office was emptied the day before and needs a day to hold 800 again, so each
            // round starts alike.
            game.Pass(TimeSpan.FromDays(1));
            game.Run(64);
            var before = game.Coins;
            game.ClickPin(game.Thing(Office));
            if (answer is not null) game.Popup<CollectTicketOfficeBonusMoneyNotification>();
            answer?.Invoke();
            game.Run(1);
            return game.Coins - before;
        }
    }

    /// <summary>The stand of the market place is the only store.</summary>
    private StoreModule StartWithWishes(int drinks, int ices, int inTill)
    {
        // Has to be set before the start, or there would be no guests to wait for.
        game.Visitors = true;
        game.Start(player => player.Level(5).Watered().With(own =>
        {
            (own.Park.State.Wishes[StoreType.Drink], own.Park.State.Wishes[StoreType.Ice]) = (drinks * 100, ices * 100);
            own.Park.Buildings.Single(building => building.StoreInfo is not null).StoreInfo!.Money = inTill;
        }));
        game.AwaitGuests();
        // All guests are put out of the way and made to wait, so nobody buys before the test lets
        // him.
        foreach (var guest in game.Guests)
        {
            guest.StandAt(38, 26);
            guest.Agent.WaitForInteraction(true);
        }
        game.LookAt(41, 42);
        return game.Thing(Stand).GetModule<StoreModule>()!;
    }

    /// <summary>They stand still on the market place, and each has a wish.</summary>
    private List<GameEntity> Wishing(int count)
    {
        // Guests who have a wish already come first, so that wishes are not given to others while
        // these still hold theirs.
        var happy = game.Guests.OrderByDescending(guest => WishOf(guest) is not null).Take(count).ToList();
        foreach (var (i, guest) in happy.Index())
        {
            // A cell apart, at 37.5, 38.5 and so on.
            guest.StandAt(37.5f + i, 38);
            // A good mood is what prompts the module to come up with a wish, so it is reported
            // directly instead of waiting for one. The wish may take a moment, hence the wait
            // below.
            guest.GetModule<VisitorPurchaseModule>()!.MoodChanged(MoodType.Happy, visualized: true);
        }
        game.Until(() => happy.TrueForAll(guest => WishOf(guest) is not null), "they have wishes");
        return happy;
    }

    /// <summary>
    /// Null while the guest wants nothing.
    /// </summary>
    private static IVisitorPurchase? WishOf(GameEntity guest) => guest.GetModule<VisitorPurchaseModule>()!.GetCurrentPurchase();

    private void SweepPins(params GameEntity[] things)
    {
        // The middle of each pin in pixels, taken before the sweep starts, as pins may vanish once
        // they are touched. A thing without a pin fails here.
        Vector2[] pins = [.. things.Select(static thing => TestGame.PinOf(thing)!.Object.Find<Element>()!)
            .Select(static pin => pin.ToPixels(new(pin.Width / 2, pin.Height / 2)))];
        game.Player.Point(pins[0]);
        game.Player.Down(pins[0]);
        // Each pin is paired with the next and the pointer goes between them in eighths, the last
        // of which lands on the pin itself. One jump would not pass over what lies between.
        foreach (var (from, to) in pins.Zip(pins.Skip(1)))
            for (var step = 1; step <= 8; step++) game.Player.Point(Vector2.Lerp(from, to, step / 8f));
        game.Picture("tills-swept");
        // The button stays down until the last pin, which makes it one sweep and not several
        // clicks.
        game.Player.Up(pins[^1]);
    }
}
