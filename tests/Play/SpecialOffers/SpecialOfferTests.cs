/*
 * Buys a special offer through its popup and checks that it is paid once, delivered and gone
 * afterwards. Each test starts the server alone, moves the clock to a Tuesday and only then lets
 * the player in, so that the offer is on when the game loads. The variations are a slow
 * connection, on which the player tries to buy again, and an offer that runs out while its popup
 * is open.
 */
using Halvorn.Fennic.Economy.SpecialOffers;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;

namespace Halvorn.Tests.Play.SpecialOffers;

public sealed class SpecialOfferTests : PlayTest
{
    [Fact]
    public void An_offer_is_sold_once_and_goes()
    {
        // The server has to run before its clock can be moved. The days to go are never negative:
        // on a Wednesday 2 - 3 + 7 gives 6, on a Tuesday 7 % 7 gives 0.
        game.StartServer();
        // The garden cart comes on Tuesdays.
        game.Pass(TimeSpan.FromDays((DayOfWeek.Tuesday - game.Now.DayOfWeek + 7) % 7));
        game.Start(player => player.Level(28).Features("specialoffers").Diamonds(40).Watered());
        game.Until(() => Offers.GetActiveBundle()?.Id == "offer_garden", "the cart is there");
        var hibiscus = Products.GetTemplate("product_deco_bush_hibiscus");
        Assert.Equal(ProductLockReason.SpecialOffer, Products.GetLockReason(hibiscus));
        game.Run(1);
        game.Picture("offer-button");
        Products.OpenSource(ProductLockReason.SpecialOffer, hibiscus);
        game.Run(1);
        game.Picture("offer");
        game.Click("15");
        game.Answer("Yes");
        game.Until(() => Offers.GetActiveBundle() is null, "it is bought");
        // The button marked 15 was the price, so 40 diamonds leave 25.
        Assert.Equal((25, 4), (game.Diamonds, Products.GetWarehouse().GetProductCount("product_deco_bush_hibiscus")));
        // After a restart the answer comes from what was stored, not from what the running game
        // remembers.
        game.Restart();
        Assert.Null(Offers.GetActiveBundle());
    }

    [Fact]
    public void Who_looks_at_it_again_before_the_server_has_answered_buys_it_once()
    {
        var way = game.Detour();
        game.StartServer();
        game.Pass(TimeSpan.FromDays((DayOfWeek.Tuesday - game.Now.DayOfWeek + 7) % 7));
        game.Start(player => player.Level(28).Features("specialoffers").Diamonds(40).Watered());
        // Kept to be put back once the late answers are let through.
        var patience = game.Player.Patience;
        (way.Wrong, game.Player.Patience) = (BadConnection.Fault.Late, 0);
        Offers.Show();
        game.Run(1);
        game.Click("15");
        game.Answer("Yes");
        // The first purchase is confirmed but still unanswered when the popup is closed and opened
        // anew.
        game.Popup<SpecialOffersNotification>().Close();
        game.Run(1);
        Offers.Show();
        game.Run(1);
        game.Click("15");
        game.Run(1);
        // The offer is still in front, so the second click has brought up no question to confirm.
        Assert.IsType<SpecialOffersNotification>(TestGame.FrontPopup);
        way.Release();
        game.Player.Patience = patience;
        game.Until(() => TestGame.FrontPopup is null, "it is bought");
        // A second purchase would have left 10.
        Assert.Equal(25, game.Diamonds);
        game.NeedNotAgree("the game dates what has come when it hears of it", about: "LastUpdated");
    }

    [Fact]
    public void Its_popup_closes_with_the_offer()
    {
        game.StartServer();
        game.Pass(TimeSpan.FromDays((DayOfWeek.Tuesday - game.Now.DayOfWeek + 7) % 7));
        game.Start(player => player.Level(28).Features("specialoffers").Watered());
        Offers.Show();
        game.Popup<SpecialOffersNotification>();
        game.Pass(TimeSpan.FromDays(2));
        // Two days on it is Thursday. Any other popup in front, or none, will do.
        game.Until(() => TestGame.FrontPopup is not SpecialOffersNotification, "nobody can buy it any more", 3);
    }

    /// <summary>
    /// Looked up at each use, so after a restart the services are those of the running game.
    /// </summary>
    private IProductManager Products => game.Service<IProductManager>();
    private ISpecialOffersManager Offers => game.Service<ISpecialOffersManager>();
}
