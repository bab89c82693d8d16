/*
 * Holds the client's and the server's rules for placing against each other, cell by cell. For a
 * decoration, a building and an enclosure, Compare moves a ghost over a field of cells and notes
 * where it has no invalid cells, then asks Sites about the same cells and expects the same list.
 * An enclosure of irregular shape stands in the park, so turned and uneven outlines count too.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;

namespace Halvorn.Tests.Play.Placing;

public sealed class SiteTests : PlayTest
{
    [Theory]
    [InlineData("park_main"), InlineData("park_zaz_ocean")]
    public void The_server_takes_exactly_the_places_on_which_the_ghost_is_green(string park)
    {
        // Filled inside the Start callback, where the server's features can be reached; Compare
        // relies on it and so must run after Start.
        Sites sites = null!;
        game.Start(player =>
        {
            sites = player.Place<Enclosure>("enclosure_steppe_small", 25, 22, Grow).Park(park).Feature<Sites>();
        });
        // The ghost is tested in the park the player is in, so he has to go to the one that the
        // server is asked about.
        if (park != "park_main") game.Go(park);

        Compare(new Decoration { TemplateId = "deco_bench_wood", Rotation = 90 }, PlacementRule.Landmark);
        Compare(new Building { TemplateId = "building_waste_bin_press" }, PlacementRule.Building);
        var home = park == "park_main" ? "enclosure_grass_small" : "enclosure_water_small";
        Compare(new Enclosure { TemplateId = home }, PlacementRule.Enclosure);

        void Compare(ParkObject stored, PlacementRule rule)
        {
            var plan = game.Service<IConstructionManager>().GetPlanForObject(stored.TemplateId)!;
            var ghost = game.Service<IFactoryManager>().CreateNewEntityFromPlan(plan)!;
            ghost.Spatial.Rotation = stored.Rotation;
            var places = new CellSet(20, 16, 40, 40);
            var green = places.Where(cell =>
            {
                ghost.Spatial.MoveTo(cell);
                // ToList makes the walk happen here; left lazy, it would run only after the ghost
                // has been removed.
                return ghost.GetModule<IPlacableModule>()!.GetInvalidCells(out _, forceRefresh: false).Count == 0;
            }).ToList();
            ghost.EntityManager.RemoveEntity(ghost);

            Assert.Equal(green, game.OnServer(player => places.Where(cell =>
            {
                (stored.CellX, stored.CellY) = (cell.X, cell.Y);
                // A thrown Refusal is the server's no. Both sides go through the same set, so the
                // lists can be compared in order.
                return Record.Exception(() => sites.Check(player.ParkOf(park)!, [stored], rule, arrives: false)) is not Refusal;
            }).ToList()));
            // Two empty lists would agree as well, so between 1 and 800 of the 1600 cells have to
            // be green. Enclosures are exempt.
            if (stored is not Enclosure) Assert.InRange(green.Count, 1, places.Count / 2);
        }
    }

    /// <summary>It is turned, and has a piece more that reaches beyond its anchor.</summary>
    private static void Grow(Enclosure home)
    {
        // The square covers 0 to 7 both ways; the added piece lies at X -4 to -1, on the far side
        // of the anchor, making 64 + 16 = 80 cells.
        var shape = new CellSet(0, 0, 8, 8);
        shape.Add(-4, 0, 4, 4);
        using var packed = new MemoryStream();
        shape.SerializeCompactInt(new(packed));
        (home.Cells, home.Rotation) = (Convert.ToBase64String(packed.ToArray()), 270);
    }
}
