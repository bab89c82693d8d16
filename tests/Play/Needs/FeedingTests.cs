/*
 * Hands out food from the feeding panel with its free, normal and premium buckets. A bucket is
 * picked up with game.Take and then brought to the animals one by one or, where there is one, to
 * the trough. The scenarios watch when the price is taken, what happens to the bucket when a
 * question is closed, and that a player without money is still left with the free food. Panel,
 * drag and balance have to agree after each step.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Tests.Play.Enclosures;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Needs;

public sealed class FeedingTests : PlayTest
{
    /// <summary>It eats for 6 coins, and brings 1 experience for plain food; a meadow in this park adds a fifth.</summary>
    private const string Rabbit = "animal_rabbit";

    private GameEntity Meadow => game.Thing("enclosure_grass_small");
    /// <summary>
    /// A new list on each read, so the state is current; an index means the same rabbit only as
    /// long as game.Things keeps its order.
    /// </summary>
    private List<AnimalDataProvider> Rabbits => [.. game.Things(Rabbit).Select(static rabbit => rabbit.GetModule<AnimalDataProvider>()!)];
    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Fact]
    public void A_bucket_is_brought_to_each_animal_and_paid_for_when_the_last_has_eaten()
    {
        game.Start(player => player.Level(10).Coins(100).Diamonds(5).Furnished(MeadowX, MeadowY, Rabbit, Rabbit, Rabbit).Needing(food: 0));
        var (panel, xp) = (game.OpenCare<FeedingWidget>(Meadow), Xp);
        game.Picture("care-food-choice");
        // The normal bucket costs 6 coins for each of the three rabbits, which makes 18; the
        // premium one is counted in diamonds.
        Assert.Equal([0, 18, 3], new[] { panel.ButtonFree, panel.ButtonNormal, panel.ButtonPremium }.Select(bucket => bucket.Price.Amount));

        game.Take(panel.ButtonNormal);
        game.Serve(Rabbits[0]);
        // The first rabbit is content at once, but coins and experience wait until the last has
        // eaten.
        Assert.Equal((false, 100, xp), (Rabbits[0].HasOpenNeed, game.Balance(), Xp));
        game.FinishCare();
        Assert.Equal((82, xp + 7), (game.Balance(), Xp));

        // Diamonds are asked about, again after a popup that was only closed.
        game.Pass(TimeSpan.FromMinutes(21));
        panel = game.OpenCare<FeedingWidget>(Meadow);
        game.Take(panel.ButtonPremium);
        game.Run(0.5);
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        // Closing the question has to put the bucket down too, or the player would carry food he
        // hasn't agreed to pay for.
        Assert.False(game.Service<DragDropManager>().IsDragging);
        game.Take(panel.ButtonPremium);
        game.Answer("Yes");
        game.FinishCare();

        game.Restart();
        game.Run(4);
        // The coins stay at 82, as the second meal was paid with 3 of the 5 diamonds. It brought
        // 10 experience on top of the 7, and all of it has outlived the restart.
        Assert.Equal((82, 2, xp + 17, null), (game.Balance(), game.Balance(Currency.Premium), Xp, TestGame.PinOf(Meadow)));
    }

    [Fact]
    public void With_a_trough_the_bucket_is_for_that_and_not_for_the_animals()
    {
        (game.Language, game.Size) = ("DE", (1024, 768));
        game.Start(player => player.Level(10).Coins(500)
            .Furnished(MeadowX, MeadowY, Rabbit, Rabbit, "object_trough_grass").Needing(food: 0));
        var trough = game.Thing("object_trough_grass").GetModule<FeedingTroughModule>()!;
        var panel = game.OpenCare<FeedingWidget>(Meadow);
        var price = trough.GetPrice(PriceOptionType.Normal).Amount;
        // With a trough the panel shows the trough's own price rather than one by the head, and no
        // progress, as there are no animals to go round.
        Assert.Equal((price, false), (panel.ButtonNormal.Price.Amount, panel.Progress.Object.Active));

        game.Picture("care-trough");
        game.Take(panel.ButtonNormal);
        // Holds the bucket out to a rabbit on purpose: it must not count as served, which the
        // check after the trough confirms.
        game.Serve(Rabbits[0]);
        game.PointAt(trough.Owner.Spatial.Middle());
        // They eat from it at once, but that is not the player's feeding and brings him nothing yet.
        Assert.Equal((0, 0), (panel.Session!.Served.Count, panel.Progress.CurrentAmount));
        game.Until(() => game.CarePanel is null, "the panel has closed", 2);

        // There are charges left although the rabbits have already eaten, so the filling was more
        // than this one meal.
        Assert.Equal((500 - price, true), (game.Balance(), trough.Charges > 0));
        Assert.DoesNotContain(Rabbits, static rabbit => rabbit.HasOpenNeed);
    }

    [Fact]
    public void A_bucket_that_cannot_be_paid_stays_on_the_panel_and_leads_to_where_diamonds_are_sold()
    {
        game.AutoZoom = true;
        game.Start(player => player.Level(10).Coins(0).Diamonds(0).Furnished(MeadowX, MeadowY, Rabbit, Rabbit).Needing(food: 0));
        var panel = game.OpenCare<FeedingWidget>(Meadow);
        game.Take(panel.ButtonNormal);
        game.Run(0.5);
        game.Picture("care-no-coins");
        // Only asks that something has come to the front; the picture shows what it is.
        Assert.NotNull(game.Host.World.System<CanvasStage>().Front);
        game.Player.Press(Key.Escape);
        game.Run(0.5);

        game.Take(panel.ButtonPremium);
        game.Until(() => game.Host.World.Find<PremiumShopWindow>() is { IsOpen: true }, "the player sees the diamonds");
        // The bucket must not stay at the pointer while the shop is open.
        Assert.False(game.Service<DragDropManager>().IsDragging);
        game.Picture("care-no-diamonds");
        game.Player.Press(Key.Escape);
        game.Run(0.5);

        // Uses the panel from the beginning again, which works only if neither refusal has closed
        // it.
        game.Take(panel.ButtonFree);
        game.FinishCare();
        Assert.DoesNotContain(Rabbits, static rabbit => rabbit.HasOpenNeed);
    }
}
