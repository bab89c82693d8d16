/*
 * Follows one event decoration from the stock to its sale. Built during its event it drops
 * currency at once; put back and built again it has to wait four hours. Storing and selling both
 * ask first, and what was dropped before is kept.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Placing;

namespace Halvorn.Tests.Play.Events;

public sealed class EventDecorationTests : PlayTest
{
    private const string Feast = "19_04_se_spring", Deco = "deco_event_spring_egg";

    [Fact]
    public void During_its_event_it_drops_at_once_asks_before_it_is_stored_or_sold_and_has_to_wait_when_it_comes_back()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(Feast);
        game.Start(player => player.Level(12).Watered().WithoutEnclosures().BehindTheStory().Stock(Deco));
        game.SeeWindow(nameof(DecoEventWindow));
        game.CloseWindow();
        game.ClosePopups();
        Assert.Equal(0, SecondsToDrop(game.Build(Deco, 31, 33)));
        game.Run(4);
        game.Agree();

        game.Click(game.Thing(Deco));
        game.Click("icon_back_to_inventory");
        // The question alone changes nothing: the decoration stands until the answer is given.
        Assert.Single(game.Things(Deco));
        game.Answer("Yes");
        // What it had dropped isn't lost.
        Assert.Equal(4, game.Balance(Currency.Event));
        // Four hours are 14400 seconds. The five seconds of leeway are for the time that building
        // takes.
        Assert.InRange(SecondsToDrop(game.Build(Deco, 31, 33)), 4 * 3600 - 5, 4 * 3600);

        game.Click(game.Thing(Deco));
        game.Click("icon_sale_item");
        // Selling asks twice, first about the event and then about the sale itself.
        game.Answer("Yes");
        game.Answer("Sell");
        Assert.Empty(game.Things(Deco));
    }

    /// <summary>
    /// Only for decorations that have a drop time; others fail here with a null reference.
    /// </summary>
    private static long SecondsToDrop(GameEntity decoration) =>
        decoration.GetModule<DecorationDataProvider>()!.Data.EventCurrencyDropTime!.GetRemainingSeconds();
}
