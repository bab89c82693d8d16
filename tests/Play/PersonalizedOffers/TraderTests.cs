using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Server.Features.Dialogues;

namespace Halvorn.Tests.Play.PersonalizedOffers;

public sealed class TraderTests : PlayTest
{
    private IPersonalizedOfferManager Trader => game.Service<IPersonalizedOfferManager>();

    [Fact]
    public void A_trader_comes_with_things_for_the_player_and_goes_again()
    {
        game.Start(player => player.Level(14).With<StorySeen>(seen => seen.TutorialFinished = true).Coins(90_000).Diamonds(900).Watered());
        game.Answer("OK");
        game.Answer("Redeem");
        game.Answer("OK");
        var trader = game.Thing("npc_trader");
        game.Picture("trader");
        game.ClickPin(trader);
        game.Run(1);
        game.Picture("trader-window");
        var item = Trader.Offer!.Items[0];
        game.Click(game.Host.World.Find<PersonalizedOfferItemView>()!.Price.Object.Find<Engine.Canvas.Element>()!);
        game.Answer("Yes");
        game.Run(0.5);
        Assert.Equal((true, 1), (item.Bought, game.Service<IProductManager>().GetWarehouse().GetProductCount(item.ProductId)));

        game.Quit();
        game.Pass(TimeSpan.FromDays(3));
        game.Start();
        Assert.Null(Trader.Offer);
    }
}
