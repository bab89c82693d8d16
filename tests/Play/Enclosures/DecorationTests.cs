/*
 * Plays decorations into enclosures along two ways: by clicks and the ghost in the running game,
 * and by direct calls to the server's own rules. A test first describes a stored park to
 * game.Start, then acts, then compares popularity, stock and room with what it began with.
 * Coordinates are cells of the park, so the positions given to Start decide which later places are
 * free, blocked or in another enclosure. The last test covers on the server the kinds of refusal
 * that the first one meets on the screen.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Decorations;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Microsoft.Extensions.DependencyInjection;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Enclosures;

public sealed class DecorationTests : PlayTest
{
    private const string Meadow = "enclosure_grass_small", Clover = "object_deco_grass_1", Wheel = "object_deco_grass_2";

    [Fact]
    public void A_decoration_goes_where_it_fits_moves_to_another_enclosure_and_back_to_the_warehouse()
    {
        // Two clovers are in stock and the wheel already stands in the furnished meadow. The
        // second meadow is where the wheel moves to later, and the steppe enclosure is there to be
        // the wrong type.
        game.Start(player => player.Level(8).Coins(500).Watered().Stock(Clover, 2)
            .Furnished(MeadowX, MeadowY, "object_trough_grass", Wheel, "animal_rabbit")
            .Place(Meadow, 28, 28).Place("enclosure_steppe_small", 40, 28));
        List<string> told = [];
        // The list is replaced and not added to, so it holds the reasons of the latest message and
        // Assert.Single can be asked after every move of the ghost.
        game.Service<IMessageBus>().Subscribe<NotPlacableReasonsShownMessage>(shown => told = [.. shown.Reasons.Select(why => why.Reason)]);
        var popularity = game.Popularity;

        // Cell 43, 31 lies in the steppe enclosure at 40, 28, and gets the same reason as 31, 38,
        // where the ghost starts: a grass decoration has to stand in a grass enclosure.
        game.TakeOut(Clover, 31, 38);
        (int X, int Y, string Why, int Red)[] refused =
        [
            (31, 38, "NoEnclosureGrass", 1), (43, 31, "NoEnclosureGrass", 1), (27, 44, "PlaceOccupied", 1), (30, 41, "PlaceOccupied", 1),
            (28, 41, "PlaceOccupied", 2),
        ];
        foreach (var (x, y, why, red) in refused)
        {
            game.CarryGhost(x, y);
            Assert.Equal((why, red), (Assert.Single(told), game.Marks.Invalid.Cells.Count()));
            Assert.False(game.CanClick("ConfirmButton"));
        }
        game.Run(3);
        game.Picture("enclosure-deco-refused");

        game.CarryGhost(31, 44);
        game.Click("ConfirmButton");
        var stage = game.Thing(Meadow, MeadowX, MeadowY).GetModule<EnclosureStageModule>()!.Stage;
        Assert.NotNull(stage.GetTracker("enclosureObjectAdded"));
        game.Run(0.6);
        // Confirming the first clover leaves the second one of the stock in hand, so the ghost can
        // be carried on without another TakeOut. Wheel and clover have used up the room, hence the
        // new reason.
        game.CarryGhost(29, 45);
        Assert.Equal(["NotEnoughPlace"], told);
        game.Click("CancelButton");
        // One clover was placed and the second cancelled, so popularity has grown by the 2 of a
        // single clover.
        Assert.Equal(popularity + 2, game.Popularity);

        // Its own room is no obstacle to it.
        game.PickUp(game.Thing(Wheel));
        game.CarryGhost(32, 45);
        Assert.True(game.CanClick("ConfirmButton"));
        game.CarryGhost(31, 31);
        game.Click("RotateButton");
        game.Click("ConfirmButton");
        game.NothingIsBeingPlaced();
        game.Agree();

        // After the restart the wheel has to find its new enclosure from what was stored, not from
        // what the move left in memory.
        game.Restart();
        Assert.Same(game.Thing(Meadow, 28, 28), game.Thing(Wheel).GetModule<IEnclosureObjectModule>()!.EnclosureEntity);
        game.Click(game.Thing(Clover));
        game.Run(0.6);
        game.PictureOfProducts("enclosure-deco-menu");
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        // One clover was left in stock and one has come back, which makes 2. With the wheel moved
        // away as well, the first meadow has no decoration room in use.
        Assert.Equal(2, game.Held(Clover));
        Assert.Equal(0, game.Thing(Meadow, MeadowX, MeadowY).GetModule<EnclosureDataProvider>()!.DecoRoom.Used);
    }

    [Fact]
    public void Nothing_is_taken_from_animals_in_need_and_a_building_site_has_to_be_finished_first()
    {
        // A PlayTime five seconds in the past puts the rabbit in need. Enclosures[0] is the
        // furnished meadow and Enclosures[^1] the one placed last, which a CompletionTime makes a
        // building site.
        game.Start(player => player.Level(8).Watered().Stock(Clover).Furnished(MeadowX, MeadowY, Wheel, "animal_rabbit")
            .With(stored => stored.Park.Enclosures[0].PlayTime = stored.Now.AddSeconds(-5))
            .Place(Meadow, 28, 28).With(stored => stored.Park.Enclosures[^1].CompletionTime = stored.Now));
        Assert.All(game.Thing(Wheel).GetModule<EnclosureDecoDataProvider>()!.GetButtonConfig(), button => Assert.False(button.Enabled));

        game.TakeOut(Clover, 31, 31);
        game.Click(31, 31);
        game.Click("ConfirmButton");
        // The first confirmation brings up a question and takes nothing from the stock. The ghost
        // outlives the answer, so a second confirmation is needed to place the clover.
        Assert.Equal(1, game.Held(Clover));
        game.Answer("Yes");
        game.Click("ConfirmButton");
        Assert.Equal(0, game.Held(Clover));
    }

    [Fact]
    public void The_server_takes_no_place_or_shape_that_the_game_would_not()
    {
        // The order here sets the indices below: enclosures 0 and 1 are the meadows and 2 is the
        // steppe. Decorations 0 and 1 stand in the first meadow, so EnclosureDecos[2] is the
        // clover at 28, 28.
        game.Start(player => player.Furnished(MeadowX, MeadowY, Clover, Wheel).Enclosure(Meadow, 28, 28, Clover)
            .Place("enclosure_steppe_small", 40, 28));
        game.NeedNotAgree("a refusal is undone by its batch, and there is none here");
        var (decos, enclosures) = (game.Server.Services.GetRequiredService<EnclosureDecoKind>(),
            game.Server.Services.GetRequiredService<EnclosureKind>());
        (string Why, int Enclosure, int X, int Y)[] places =
        [
            ("inside the fence", 1, 28, 31), ("inside the fence", 1, 31, 44), ("in the way", 0, 28, 41), ("no room", 0, 31, 44),
            ("another type", 2, 43, 31),
        ];
        foreach (var (why, enclosure, x, y) in places)
            game.Refuses(why, player =>
                decos.UpdateEnclosureDeco(player, new(player.Park.EnclosureDecos[2].Id, x, y, 0), player.Park.Enclosures[enclosure].Id));

        // The small meadow is 8 by 8 cells and was not extended, so a shape of 8 by 12 is refused.
        game.Refuses("not the shape", player => enclosures.UpdateEnclosure(
            player, new(player.Park.Enclosures[1].Id, 28, 28, 0), [], cells: EnclosureShape.Write(new(0, 0, 8, 12))));
        // The clover still stands in this meadow, since the moves above were refused.
        game.Refuses("isn't empty", player =>
            enclosures.RemoveEnclosure(player, new() { [player.Park.Enclosures[1].Id] = "0123456789abcdef01234567" }));
    }

    /// <summary>By its cell, for it may be hidden in what it stands on.</summary>
}
