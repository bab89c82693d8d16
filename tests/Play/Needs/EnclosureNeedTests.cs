/*
 * Follows the needs of an enclosure through time, from the moment one falls due until it has been
 * met and counts anew. The first scenario lets minutes pass with game.Pass and meets the needs by
 * payment requests and a command, without the panels, then compares experience, coins, pin and
 * animals. The other two are about where dirt lies: it must not be hidden by a trough, and
 * building one must not bring back what was wiped away. The properties look things up on each
 * read, so they can be used across a restart.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Cleaning;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Placing;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Needs;

public sealed class EnclosureNeedTests : PlayTest
{
    /// <summary>It eats every 20 minutes for 6 coins, and brings 1 experience for food and play and 2 for care.</summary>
    private const string Rabbit = "animal_rabbit";

    private GameEntity Meadow => game.Thing("enclosure_grass_small");
    private EnclosureDataProvider Enclosure => Meadow.GetModule<EnclosureDataProvider>()!;
    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;
    /// <summary>
    /// Null stands for no pin at all, which is how the scenarios recognise that nothing is due.
    /// </summary>
    private string? Pin => TestGame.PinOf(Meadow)?.Config.IconName;
    /// <summary>
    /// Counts the rabbits with an open need; as the need belongs to the enclosure, the expected
    /// figure is all of them or none.
    /// </summary>
    private int Sad => game.Things(Rabbit).Count(rabbit => rabbit.GetModule<AnimalDataProvider>()!.HasOpenNeed);

    [Fact]
    public void A_need_falls_due_calls_the_player_and_begins_anew_when_he_has_met_it()
    {
        game.Start(player => player.Level(10).Coins(100).Diamonds(5)
            .Furnished(MeadowX, MeadowY, Rabbit, Rabbit, Rabbit, Rabbit, Rabbit).Needing(food: 20, care: 25, play: 25));
        game.LookAt(31, 44);
        var popularity = game.Popularity;
        Assert.Equal((null, 0), (Pin, Sad));

        // Past the 20 minutes of food but short of the 25 of care and play, so just one need is
        // due.
        game.Pass(TimeSpan.FromMinutes(21));
        game.Run(5);
        game.Picture("need-food");
        Assert.Equal(("icon_need_food", 5), (Pin, Sad));
        Assert.True(game.Popularity < popularity);

        // The subscription has to be there before the click, as it only hears messages published
        // from then on.
        ToggleFeedingUIMessage? opened = null;
        game.Service<IMessageBus>().Subscribe<ToggleFeedingUIMessage>(message => opened = message);
        game.ClickPin(Meadow);
        Assert.Equal((true, Enclosure, false), (opened!.Visible, opened.Enclosure, opened.IsTrough));
        game.Restart();
        game.Run(4);
        Assert.Equal(("icon_need_food", 5), (Pin, Sad));

        var (xp, payments) = (Xp, game.Service<IPaymentManager>());
        Assert.True(payments.ExecuteRequest(GoodFood()));
        // The first request has closed the need, so the same one is refused and the coins fall
        // once, from 100 to 70: five rabbits at 6 each.
        Assert.False(payments.ExecuteRequest(GoodFood()));
        game.Run(1);
        Assert.Equal((xp + 12, 70, null, 0), (Xp, game.Coins, Pin, Sad));
        Assert.Equal(popularity, game.Popularity);
        // 20 minutes are 1200 seconds; the few below that are the time which has run since the
        // feeding.
        Assert.InRange(Meadow.GetModule<EnclosureNeedFoodModule>()!.NeedValue, 1195, 1200);

        // Makes 26 minutes in all, so care and play are both due, while food has begun anew. The
        // pin shows care first and play only when that is done.
        game.Pass(TimeSpan.FromMinutes(5));
        game.Run(4);
        var dirt = Meadow.GetModule<EnclosureNeedCareModule>()!.GetDirt().SimpleDirt;
        // Counts different cells inside the fence, so two heaps on one cell or one under the
        // border would give less than five.
        Assert.Equal(5, dirt.Distinct().Count(Meadow.GetModule<BorderModule>()!.InnerCells.Contains));
        Assert.Equal("icon_need_care", Pin);
        new CleanEnclosureCommand(Enclosure).Execute();
        game.Run(4);
        // Care adds 12 to the 12 from feeding: five rabbits at 2 make 10, and the fifth that a
        // meadow adds makes it 12.
        Assert.Equal((xp + 24, "icon_need_play"), (Xp, Pin));
        Assert.True(payments.ExecuteRequest(new AcceleratePlayingRequest(Meadow.GetModule<EnclosureNeedPlayModule>()!)));
        Assert.Equal((xp + 29, 4), (Xp, game.Diamonds));

        game.Restart();
        game.Run(4);
        Assert.Equal((xp + 29, null, 0), (Xp, Pin, Sad));

        FeedEnclosureRequest GoodFood() => new(new VOPrice(30, Currency.Default), Enclosure, PriceOptionType.Normal);
    }

    [Fact]
    public void Dirt_lies_where_it_is_seen_and_makes_room_for_a_hay_rack()
    {
        game.Start(player => player.Level(10).Stock("object_trough_grass").Furnished(MeadowX, MeadowY, Rabbit).Needing(care: 0));
        game.Until(() => game.Dirt.Count == 5, "the enclosure is dirty");
        var heap = game.Dirt[0].Transform.Position;
        // Aims at the first heap's own cell, where the rack would surely hide it if the dirt
        // stayed. The column is capped at MeadowX + 5 for heaps that lie further right.
        var rack = game.Build("object_trough_grass", Math.Min((int)heap.X, MeadowX + 5), (int)heap.Z);
        var parts = rack.Spatial.OccupiedCells.Select(static cell => cell.CenterWorldPos()).ToList();
        Assert.Equal(5, game.Dirt.Count);
        // Taking the height of the rack's cell makes this a distance on the ground; each heap has
        // to keep more than 1.2 from each cell of the rack.
        Assert.All(game.Dirt, dirt => Assert.All(parts, part =>
            Assert.True(Vector3.Distance(part, dirt.Transform.Position with { Y = part.Y }) > 1.2f, "A heap is hidden by the rack.")));
    }

    [Fact]
    public void What_is_wiped_away_stays_away_when_a_trough_is_built_beside_the_dirt()
    {
        game.Start(player => player.Level(12).Stock("object_trough_grass").WithoutEnclosures()
            .Enclosure("enclosure_grass_small", 28, 28, Rabbit).Needing(care: 0));
        game.OpenCare<EnclosureCareUI>(Meadow);
        game.CareOnce();
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        // The places themselves are kept and not just their number, so a heap that moved would be
        // noticed as well.
        var left = Heaps();
        Assert.Equal(4, left.Count);
        // Tries a grid of 5 by 6 cells, where i = 7 gives (31, 30), and takes the spot closest to
        // the dirt that is still more than 1 away from it. If no spot were left, MinBy would
        // throw.
        var (x, y) = Enumerable.Range(0, 30).Select(static i => (X: 29 + i % 5, Y: 29 + i / 5))
            .Where(spot => FromDirt(spot) > 1).MinBy(FromDirt);
        game.TakeOut("object_trough_grass", x, y);
        game.Click("ConfirmButton");
        Assert.Equal(left, Heaps());

        // Measures to the nearest heap from a point 1 to the right of the trough's cell corner and
        // 0.5 further along the other axis.
        float FromDirt((int X, int Y) trough) => left.Min(heap => Vector2.Distance(heap, new(trough.X + 1, trough.Y + 0.5f)));

        List<Vector2> Heaps() => game.Dirt.ConvertAll(static heap => new Vector2(heap.Transform.Position.X, heap.Transform.Position.Z));
    }
}
