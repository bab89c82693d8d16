/*
 * Plays the shop as a player would and checks what a purchase leaves behind: diamonds, a present
 * in the warehouse or a tier of the season pass. Two tests click through the store's sheet, while
 * the payment and season tests set DebugStore.Mode to "pay" and call Store.Purchase themselves. A
 * purchase needs Store.IsAvailable first, and a second one is begun only after IsPurchasing is
 * false again. Restarts, kills and leaps of the clock between the steps show whether a result is
 * kept and counted once.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.PiggyBank;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Shop;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Tests.Play.Packages;

public sealed class StoreTests : PlayTest
{
    /// <summary>
    /// Diamonds in one parcel: a player who starts with 3 has 3 + 10 = 13 after paying once.
    /// </summary>
    private const int Parcel = 10;

    /// <summary>
    /// Looked up at each use, so the tests hold no store of an earlier run after Restart or Kill.
    /// </summary>
    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();

    [Fact]
    public void A_parcel_is_canceled_fails_and_arrives_as_the_player_wishes()
    {
        game.Start(player => player.Level(5).Diamonds(3));
        OpenShop();
        game.Picture("store-shop");
        game.Click("Free");
        game.Run(0.5);
        game.Picture("store-sheet");
        game.Click("Cancel");
        game.Run(0.5);
        // Canceling must leave the offer on sale, or the next click would find nothing.
        Assert.True(game.CanClick("Free"));
        game.Click("Free");
        game.Click("Fail");
        game.Answer("OK");
        // A failed payment costs and brings nothing, and IsPurchasing must be false again for the
        // next try.
        Assert.Equal((3, false), (game.Diamonds, Store.IsPurchasing));

        game.Click("Free");
        game.Click("Pay");
        game.Popup<ExternalRewardReceivedNotification>();
        game.Picture("store-arrived");
        game.Answer("OK");
        Assert.Equal(3 + Parcel, game.Diamonds);
        game.Run(1);
        game.Picture("store-shop-waits");
        Assert.False(game.Shows("Free"));

        game.Restart();
        OpenShop();
        Assert.False(game.Shows("Free"));
        Assert.Equal(3 + Parcel, game.Diamonds);
        // The shop stays open over these eight days, so the offer has to come back without
        // OpenShop being called again.
        game.Pass(TimeSpan.FromDays(8));
        game.Run(2);
        Assert.True(game.Shows("Free"));
    }

    [Fact]
    public void A_present_is_promised_until_the_first_purchase_brings_it()
    {
        game.SetConstant("first_payment_item_min_visitor_count", 5);
        game.Start(player => player.Level(12).Watered());
        // The button alone isn't enough: the purchase further down also needs an open store.
        game.Until(() => Present.Object.Active && Store.IsAvailable, "the present is announced");
        game.Click(Present);
        game.Popup<FirstPaymentItemNotification>();
        game.Picture("store-present");
        game.Answer("Get diamonds");
        game.Run(1);
        game.Click("Free");
        game.Answer("Pay");
        game.Answer("OK");
        game.Run(2);
        // The purchase takes the button away and puts exactly one sign into the warehouse.
        Assert.Equal((false, 1), (Present.Object.Active, game.Service<IProductManager>().GetWarehouse().GetProductCount("product_deco_sign_fennec")));
        game.Restart();
        game.Run(2);
        Assert.False(Present.Object.Active);
    }

    /// <summary>The piggy bank and Tuesday's offer leave no room for it.</summary>
    [Fact]
    public void The_present_is_announced_also_if_another_button_has_gone_during_a_visit()
    {
        game.SetConstant("first_payment_item_min_visitor_count", 5);
        game.StartServer();
        // Days to the next Tuesday, 0 if it is one already: on a Friday (2 - 5 + 7) % 7 = 4, on a
        // Sunday (2 - 0 + 7) % 7 = 2.
        game.Pass(TimeSpan.FromDays((DayOfWeek.Tuesday - game.Now.DayOfWeek + 7) % 7));
        game.Start(player => player.Level(28).Named("Ada").Features("friends", "specialoffers").Friend("Leni").Watered()
            .With<PiggyBanks.Bank>(bank => (bank.Amount, bank.ExpireTime) = (900, game.Now.AddMinutes(30))));
        game.Run(5);
        // Two active buttons take up the room, which is why the present is still hidden.
        Assert.Equal(2, game.Host.World.FindAll<EyeCatcher>().Count(static button => button.Button.Object.Active));
        Assert.False(Present.Object.Active);

        game.ChooseFromMenu("Friends");
        game.Click("My friends");
        game.Click("Leni");
        game.Click("Visit");
        // Waits for the journey to begin, so that Arrive isn't called while the player still
        // stands at home.
        game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
        game.Arrive();
        // As long as the bank had left at the start, so its button goes while the player is away.
        game.Pass(TimeSpan.FromMinutes(30));
        game.Run(2);
        game.Click("Home");
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: true, Switching: false }, "the player is at home");
        game.Arrive();
        game.Until(() => Present.Object.Active, "there is room for it", 5);
    }

    [Theory]
    [InlineData(BadConnection.Fault.Deaf)]
    [InlineData(BadConnection.Fault.Half)]
    [InlineData(BadConnection.Fault.None)]
    public void A_payment_that_is_cut_off_arrives_once_after_the_next_start(BadConnection.Fault fault)
    {
        var way = game.Detour();
        game.Start(player => player.Level(5).Diamonds(0));
        game.Host.World.System<Preferences>().Set(DebugStore.Mode, "pay");
        // The fault is set only after this wait, so that login and the opening of the store aren't
        // disturbed by it.
        game.Until(() => Store.IsAvailable, "the store is open");
        (way.Wrong, way.To) = (fault, "transaction_id");
        Store.Purchase(Store.GetPackage("parcel_week_1"));
        Assert.True(Store.IsPurchasing);
        game.Until(() => !Store.IsPurchasing, "the payment server has answered, or not");
        // Without a fault the purchase is confirmed at once; with Deaf or Half it stays
        // unconfirmed, and the next start has to settle it.
        Assert.Equal(fault != BadConnection.Fault.None, Store.HasUnconfirmed);
        game.Kill();
        way.Release();

        game.Start();
        game.Answer("OK");
        Assert.Equal((Parcel, false), (game.Diamonds, Store.HasUnconfirmed));
        game.Restart();
        // Another start and more than a minute of play must not bring the parcel again: the sum
        // stays 10 and doesn't become 20.
        game.Run(62);
        Assert.Equal(Parcel, game.Diamonds);
    }

    [Fact]
    public void A_row_of_the_season_is_sold_once_and_from_the_first_level_on()
    {
        game.Start(player =>
        {
            // The season needs the id of the calendar's current quarter, so it is worked out here
            // and not written down.
            var calendar = player.Feature<EventCalendar>();
            player.Level(22).Features("seasonpass").With<Season>(season => season.Id = SeasonProgress.IdOf(calendar.Quarter()));
        });
        game.Host.World.System<Preferences>().Set(DebugStore.Mode, "pay");
        game.Until(() => Store.IsAvailable, "the store is open");
        var told = new List<string>();
        // Payments may be null in a message, which then adds nothing to the list.
        using var token = game.Service<IMessageBus>().Subscribe<ParkBackendSimulationMessage>(
            news => told.AddRange((news.Simulation.Payments ?? []).Select(payment => payment.PackageId)));
        // Buys the same row twice. Each round also waits until nothing is unconfirmed, so the
        // second attempt meets a settled first one.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            Store.Purchase(Store.GetPackage("season_premium_1"));
            game.Until(() => !Store.IsPurchasing && !Store.HasUnconfirmed, "the payment server has answered");
        }
        game.Answer("OK");
        game.Run(130);
        // Distinct checks which packages were told and in what order; the next line then counts
        // the season's row itself, which may be there only once.
        Assert.Equal(["season_premium_1", "welcome_gift"], told.Distinct());
        Assert.Single(told, "season_premium_1");
        Assert.Equal([SeasonPassType.Premium], game.OnServer(player => player.Get<Season>().Tiers));
    }

    private EventButton Present => game.Host.World.Find<FirstPaymentButton>()!.Button;

    private void OpenShop()
    {
        game.Until(() => Store.IsAvailable, "the store is open");
        game.Click("Diamonds");
        game.Run(1);
    }
}
