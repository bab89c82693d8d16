/*
 * Plays the placing of enclosure objects by carrying a ghost over the park and reading why a place
 * is refused. The reasons arrive as messages, so a test subscribes before it takes anything out,
 * and its list holds those of the last message. The first test follows a toy and a pond through
 * placing, moving and storing. The second compares the client's reasons with the server's own
 * check on uneven land.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Terrain;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Enclosures.Objects;

public sealed class ObjectPlacingTests : PlayTest
{
    private const string Meadow = "enclosure_grass_small", Toy = "object_toy_grass", Pond = "object_clean_grass";

    /// <summary>
    /// Looks the toy up by its template each time, so it suits the stretches in which one toy
    /// stands in the park.
    /// </summary>
    private VOEnclosureObject Ball => game.Thing(Toy).GetModule<EnclosureObjectDataProvider>()!.Data;

    [Fact]
    public void A_toy_goes_where_it_is_wanted_arrives_empty_in_another_enclosure_and_asks_before_charges_are_lost()
    {
        // Two small meadows and one steppe give the toy two fitting enclosures and one wrong one.
        // The rabbit's need for play is open from the start.
        game.Start(player => player.Level(10).Watered().Stock(Toy, 2).Furnished(MeadowX, MeadowY, "animal_rabbit")
            .Place<EnclosureObject>(Pond, 32, 41, pond => pond.Charges = 1).Needing(play: 0)
            .Place(Meadow, 28, 28).Place("enclosure_steppe_small", 40, 28));
        List<string> told = [];
        game.Service<IMessageBus>().Subscribe<NotPlacableReasonsShownMessage>(shown => told = [.. shown.Reasons.Select(why => why.Reason)]);
        ShowEntityHighlightArrowsMessage arrows = null!;
        game.Service<IMessageBus>().Subscribe<ShowEntityHighlightArrowsMessage>(shown => arrows = shown);
        game.Run(4);

        game.TakeOut(Toy, 31, 38);
        // Compared as sets, because the order in which the enclosures are named doesn't matter.
        Assert.Equal(game.Things(Meadow).ToHashSet(), arrows.GoodEntities!.ToHashSet());
        Assert.Equal([game.Thing("enclosure_steppe_small")], arrows.BadEntities!);
        game.CarryGhost(43, 31);
        Assert.Equal(["NoEnclosureGrass"], told);
        game.CarryGhost(29, 44);
        game.Click("ConfirmButton");
        game.Run(1);
        game.Picture("toy-placed");
        // The open need for play has already used a charge, and the one rabbit has brought 1
        // experience.
        Assert.Equal((5, 1), (Ball.Charges, Ball.Xp));

        game.TakeOut(Toy, 31, 38);
        game.CarryGhost(32, 44);
        // The first toy stands in this meadow, and a second of the same kind isn't accepted there.
        Assert.Equal(["AlreadyPlaced"], told);
        game.Click("CancelButton");

        game.PickUp(game.Thing(Toy));
        game.CarryGhost(31, 31);
        game.Click("ConfirmButton");
        game.Run(1);
        game.Picture("toy-moves-over");
        game.Answer("Yes");
        game.NothingIsBeingPlaced();
        // The move costs the 5 charges, which is why it was asked about, but the experience kept
        // in the toy goes with it.
        Assert.Equal((0, 1), (Ball.Charges, Ball.Xp));
        Assert.Same(game.Thing(Meadow, 28, 28), game.Thing(Toy).GetModule<IEnclosureObjectModule>()!.EnclosureEntity);
        game.Agree();

        game.Restart();
        game.Click(game.Thing(Pond));
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        // Nothing is stored until the question is answered, here because the pond still has its 1
        // charge.
        Assert.Equal(0, game.Held(Pond));
        game.Answer("Yes");
        Assert.Equal((1, 0), (game.Held(Pond), game.Things(Pond).Count));
    }

    [Fact]
    public void On_the_meadow_of_the_hospital_nothing_is_put_on_debris_or_into_a_pond()
    {
        const string Trough = "object_trough_rehab";
        EnclosureContents server = null!;
        // FitMeadowToLand comes last, after the land is unlocked and debris and water are in
        // place, as it works on the park as it then stands. The water covers 60 to 65 by 30 to 35.
        game.Start(player => server = player.Level(22).Stock(Trough).In(PreparedAnimals.Hospital)
            .With(stored => stored.Park.State.UnlockedExtensions.Add("extension_rehab_01")).Place("debris_stump", 58, 24)
            .With(static stored => stored.Park.State.Terrain!["terrain_water"] = TerrainMap.Pack(
                from x in Enumerable.Range(60, 6) from y in Enumerable.Range(30, 6) select (x, y)))
            .With(stored => player.Feature<EnclosureContents>().FitMeadowToLand(stored.Park)).Feature<EnclosureContents>());
        game.Go(PreparedAnimals.Hospital);
        List<string> told = [];
        game.Service<IMessageBus>().Subscribe<NotPlacableReasonsShownMessage>(shown => told = [.. shown.Reasons.Select(why => why.Reason)]);

        game.TakeOut(Trough, 56, 28);
        // One spot lies on the debris and one in the water. The client gives a different reason
        // for each, while the server refuses both with the same words.
        foreach (var (x, y, reason) in ((int, int, string)[])[(58, 24, "PlaceOccupied"), (62, 32, "GroundNeeded")])
        {
            game.CarryGhost(x, y);
            Assert.Equal([reason], told);
            game.Refuses("isn't clear", player => server.CheckPlace(
                player.Park, new EnclosureObject { TemplateId = Trough, CellX = x, CellY = y }, player.Park.Enclosures[0].Id));
        }
        // The free spot shows that the refusals came from the land and not from the trough, which
        // now leaves the stock.
        game.CarryGhost(56, 28);
        game.Click("ConfirmButton");
        Assert.Equal(0, game.Held(Trough));
    }
}
