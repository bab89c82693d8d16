/*
 * Sends the requests of the rehab shop straight to the payment manager, without any window. A
 * small Shop takes the place of the real service and keeps the offer that each answer brings, so
 * the test waits for CurrentOffer to change before it goes on.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Server.Features.Rehab;

namespace Halvorn.Tests.Play.Rehab;

public sealed class RehabRequestTests : PlayTest
{
    [Fact]
    public void Patients_are_bought_one_purchase_at_a_time_and_each_answer_brings_the_offer()
    {
        game.Start(player => player.Level(20).Coins(1_000_000).Diamonds(5000)
            .With(stored => player.Feature<RehabShop>().OfferFor(stored)));
        var (shop, payments) = (new Shop(), game.Service<IPaymentManager>());
        // Must come before the first request, or the answer would not reach this shop.
        ServiceLocator.RegisterSingleton<IRehabShopService, Shop>(singleton: shop);

        Assert.True(payments.ExecuteRequest(new RerollRehabShopRequest(6)));
        game.Until(() => shop.CurrentOffer is not null, "an offer");
        var offer = shop.CurrentOffer!;
        Assert.True(payments.ExecuteRequest(new BuyRehabShopOfferRequest(offer.Offers[0])));
        // The first purchase is not answered yet, so a second one is refused, though there is
        // money enough.
        Assert.False(payments.ExecuteRequest(new BuyRehabShopOfferRequest(offer.Offers[1])));
        game.Until(() => shop.CurrentOffer != offer, "the answer");
        Assert.Equal([true, false, false], shop.CurrentOffer!.Offers.Select(patient => patient.WasBought));

        offer = shop.CurrentOffer;
        Assert.True(payments.ExecuteRequest(new RerollRehabShopRequest(offer.CalculateRerollCost())));
        game.Until(() => shop.CurrentOffer != offer, "other patients");
        Assert.True(payments.ExecuteRequest(new BuyAllRehabShopOffersRequest(shop.CurrentOffer)));
        var stacks = game.Service<IProductManager>().GetWarehouse().GetProductsUnfiltered();
        // One patient from the first offer and three from the second make 4. They are summed over
        // the stacks, as one stack may hold several.
        Assert.Equal(4, stacks.Where(stack => stack.Info is AnimalUserProductInfo { IsRehab: true }).Sum(stack => stack.XpCount));
    }

    /// <summary>
    /// Only holds the offer: it never calls one valid and shows nothing.
    /// </summary>
    private sealed class Shop : IRehabShopService
    {
        public VORehabShopOffer? CurrentOffer { get; set; }
        public bool HasValidOffer => false;

        public void ShowOffer() { }
    }
}
