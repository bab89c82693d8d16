/*
 * Buys a bundle of card packs in the window of its event and checks the packs and the diamonds,
 * then finds the way back to that window from the card pack menu. The packs are counted again
 * after a restart.
 */
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Events;

/// <summary>Card packs are sold in bundles for some days.</summary>
public sealed class CardFairTests : PlayTest
{
    [Fact]
    public void A_bundle_of_three_brings_three_packs()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_02_me_booster");
        game.Start(player => player.Level(20).Diamonds(100).Features("booster"));
        game.SeeWindow("BoosterEventWindow");
        game.PictureOfProducts("event-bundles");
        var before = game.Service<IBoosterManager>().GetBoosterAmount("booster_ingame");
        // The button is found by its price, which explains the balance below: 100 - 25 = 75.
        game.Click("25");
        game.Answer("Yes");
        // Compared with the number before, as the player may own packs already.
        Assert.Equal(before + 3, game.Service<IBoosterManager>().GetBoosterAmount("booster_ingame"));
        Assert.Equal(75, game.Balance(Currency.Premium));
        game.Player.Press(Key.Escape);
        game.ChooseFromMenu("Card packs");
        game.Run(1);
        game.Picture("boosters-fair");
        game.Click("EventButton");
        game.SeeWindow("BoosterEventWindow");
        game.Restart();
        Assert.Equal(before + 3, game.Service<IBoosterManager>().GetBoosterAmount("booster_ingame"));
    }
}
