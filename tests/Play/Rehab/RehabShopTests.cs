/*
 * Plays the hospital's shop for rehab animals through the running game: offers, purchases,
 * rerolls, and the meadow where patients are placed. The tests click in the window where the
 * player would, and call the shop service or the payment manager directly where the moment of a
 * call matters. Window and service are looked up anew at each use, so they stay valid when a test
 * quits and starts again. Results are checked against the warehouse, the diamond balance and the
 * window's own controls. Since offers change with the clock, several tests move time while the
 * game is stopped.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;

namespace Halvorn.Tests.Play.Rehab;

public sealed class RehabShopTests : PlayTest
{
    private IRehabShopService Service => game.Service<IRehabShopService>();
    private RehabShopWindow Window => game.Host.World.Find<RehabShopWindow>()!;

    /// <summary>
    /// The ids are copied into a list of their own, so a value taken before a reroll can still be
    /// compared with the offer that follows.
    /// </summary>
    private IReadOnlyList<string> Patients => [.. Service.CurrentOffer!.Offers.Select(static patient => $"{patient.Id}")];

    /// <summary>
    /// Counts animals and not stacks: two equal patients in one stack make 2.
    /// </summary>
    private int Stored => game.Service<IProductManager>().GetWarehouse().GetProductsUnfiltered()
        .Where(static stack => stack.Info is AnimalUserProductInfo { IsRehab: true }).Sum(static stack => stack.Count);

    [Fact]
    public void Patients_are_bought_singly_or_together_and_others_come_for_diamonds_or_the_next_day()
    {
        game.Start(player => player.Level(20).Coins(10_000_000).Diamonds(50_000).Host());
        game.Go(Hospital);
        game.OpenShop("Animals");
        game.PictureOfProducts("hospital-shop");
        Assert.Equal("6", Window.RerollButton.Amount);

        game.Click(Window.ShopSlot.Price.Object.Find<Engine.Canvas.Widgets.PriceButton>()!);
        game.Popup<StandardNotification>();
        game.Picture("hospital-shop-question");
        Assert.True(game.Shows($"Do you want to take this patient in: {Window.ShopSlot.Name.Content}?"));
        game.Answer("Yes");
        game.Run(1);
        game.Picture("hospital-shop-bought");
        // One purchase empties the slot and also ends the chance to buy all, which is why the
        // button can serve below as the sign of a fresh offer.
        Assert.Equal((1, false, false), (Stored, Window.ShopSlot.ActiveState.ActiveSelf, Window.BuyAllButton.Interactable));

        game.Quit();
        // The reroll costs 6 for a fresh offer and 4 once nine hours have gone by. The purchase
        // must have outlived the restart.
        game.Pass(TimeSpan.FromHours(9));
        game.Start();
        game.Go(Hospital);
        game.OpenShop("Animals");
        Assert.Equal((1, false, "4"), (Stored, Window.ShopSlot.ActiveState.ActiveSelf, Window.RerollButton.Amount));

        // Balance and patients are noted before the reroll, since both change with it.
        var (diamonds, last) = (game.Balance(Currency.Premium), Patients);
        game.Click(Window.RerollButton);
        game.Answer("Yes");
        game.Until(() => Window.BuyAllButton.Interactable, "other patients");
        Assert.Empty(last.Intersect(Patients));
        // The price is read before buying, while the offer still stands as it was.
        var all = Service.CurrentOffer!.PriceAmount;
        game.Click(Window.BuyAllButton);
        game.Answer("Yes");
        game.Run(1);
        // One patient was there already and the new offer adds three, which makes 4. The diamonds
        // pay for the reroll, 4, and for the whole offer.
        Assert.Equal((4, diamonds - 4 - all), (Stored, game.Balance(Currency.Premium)));

        Window.OnCloseClicked();
        game.Until(() => game.ShopWindow is not null, "the shop is back");
    }

    [Fact]
    public void Whoever_has_no_home_for_a_patient_is_told_before_he_pays()
    {
        game.Start(player => player.Level(20).Coins(10_000_000).Diamonds(50_000).In(Hospital));
        game.Go(Hospital);
        VORehabShopOfferItem? homeless;
        // Which patients are offered is not up to the test, so it rerolls until there is one for
        // whom the park question has something to explain.
        while ((homeless = Service.CurrentOffer!.Offers.Find(static patient => ParkQuestion.Explain([patient.Purchase]) is not null)) is null)
        {
            // The old offer is kept for comparison: without it the loop could look at the same
            // patients again before the new ones have arrived.
            var offer = Service.CurrentOffer;
            Service.RerollOffer();
            game.Answer("Yes");
            game.Until(() => Service.CurrentOffer is { } next && next != offer, "other patients");
        }
        // Both ways of buying must lead to the same explanation, and a No must leave no further
        // popup behind.
        foreach (var buy in (Action[])[() => Service.BuyOfferItem(homeless.Id), Service.BuyAllItems])
        {
            buy();
            game.Until(() => game.Shows(ParkQuestion.Explain([homeless.Purchase])!), "he is told");
            game.Answer("No");
            game.Run(1);
            Assert.Null(TestGame.FrontPopup);
        }

        // He thinks about it until the next day's patients are there.
        Service.BuyOfferItem(homeless.Id);
        // The question is already open here, so the offer changes beneath it. Both answers then
        // concern a patient who is no longer offered, and the game has to cope with that.
        var last = Service.CurrentOffer;
        game.Pass(TimeSpan.FromHours(24));
        game.Until(() => Service.CurrentOffer != last, "other patients", 65);
        game.Answer("Yes");
        game.Answer("Yes");
        game.Run(2);
        game.Agree();
    }

    [Fact]
    public void Who_turns_from_the_patients_to_the_park_gets_a_menu_and_not_the_shop()
    {
        game.Start(player => player.Level(20).In(Hospital));
        game.Go(Hospital);
        game.OpenShop("Animals");
        game.Run(1);
        // The click goes to the first thing in the park that can be clicked while the shop is
        // still open. The menu must open and the window must be gone.
        game.Click(game.ThingsToClick.First(game.CanClick));
        game.Run(1);
        Assert.True(game.Host.World.Find<ContextMenuManager>()!.CurrentMenu is not null && game.Window is null);
    }

    [Fact]
    public void A_purchase_waits_for_the_answer_to_the_last_and_an_offer_that_runs_out_is_replaced()
    {
        game.Start(player => player.Level(20).Coins(10_000_000).Diamonds(50_000));
        game.Quit();
        // Leaves the first offer 40 seconds to live, enough for a purchase before it runs out in
        // front of the player.
        game.Pass(TimeSpan.FromHours(24) - TimeSpan.FromSeconds(40));
        game.Start();
        var (offer, payments) = (Service.CurrentOffer!, game.Service<IPaymentManager>());
        // No frame runs between the two requests, so the first can't have been answered when the
        // second is made, and the second is refused.
        Assert.True(payments.ExecuteRequest(new BuyRehabShopOfferRequest(offer.Offers[0])));
        Assert.False(payments.ExecuteRequest(new BuyRehabShopOfferRequest(offer.Offers[1])));

        Service.ShowOffer();
        game.Until(() => Window is { TimeDisplay.ActiveSelf: false }, "its time is over", 45);
        // The patient paid for in time is stored, the refused one is not, and an offer that has
        // run out can't be rerolled.
        Assert.Equal((false, false, 1), (Window.ShopSlot.ActiveState.ActiveSelf, Window.RerollButton.Interactable, Stored));
        game.Until(() => Window.BuyAllButton.Interactable, "the next day's patients", 65);
    }

    [Fact]
    public void The_shop_opens_at_an_empty_shelf_after_a_full_one()
    {
        game.Start(player => player.Level(20).In(Hospital));
        game.Go(Hospital);
        game.OpenShop("Buildings");
        // The full shelf must really have had cards, or the empty one after it would prove nothing
        // about what is left over from before.
        Assert.NotEmpty(game.Cards);
        game.CloseWindow();
        game.Shop.OpenShop(new([ShopCategory.Shop]));
        game.Until(() => game.ShopWindow is { IsOpen: true, NothingHere.ActiveSelf: true }, "it says that there is nothing");
    }

    [Fact]
    public void The_pin_of_the_empty_meadow_leads_to_a_patient_who_waits_in_the_warehouse_or_else_to_the_offers()
    {
        game.Start(player => player.Level(20).In(Hospital));
        game.Go(Hospital);
        ClickMeadow();
        game.Until(() => Window is { IsOpen: true }, "there are offers");
        game.Player.Press(Key.Escape);
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop is back");
        game.Click("Close");
        game.OpenWarehouse();

        // With a rabbit in the warehouse the same pin must lead there instead of to the offers, so
        // that the rabbit can be dragged out.
        game.Restart(player => player.Stored("animal_rabbit", new() { IsRehab = true, IsBaby = true }));
        game.Go(Hospital);
        List<string> told = [];
        game.Service<IMessageBus>().Subscribe<NotPlacableReasonsShownMessage>(shown => told = [.. shown.Reasons.Select(why => why.Reason)]);
        ClickMeadow();
        game.DragOut("Rabbit");
        // This spot lies outside the rehab enclosure and is refused with a reason; the next click,
        // at 38, 26, is accepted and can be confirmed.
        game.Click(38, 10);
        Assert.Equal(["NoEnclosureRehab"], told);
        game.Click(38, 26);
        game.Click("ConfirmButton");
        game.Until(() => game.Things("animal_rabbit") is [_], "it is on the meadow");

        // The stage is looked up at each click, because the restart lies between the two calls.
        void ClickMeadow() => game.ClickPin(game.Thing("enclosure_rehab_stage"));
    }
}
