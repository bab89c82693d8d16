/*
 * Lays, buys, moves and takes up path tiles with the pointer and the keyboard, and checks where
 * they come to lie and what returns to the warehouse. A tile covers four by four cells and is
 * known by its lowest cell, so the tests click anywhere inside a tile and expect multiples of
 * four. After each confirmation the game holds out the next tile as game.Ghost until the player
 * cancels, and several tests follow that ghost. Results are read from GroundDataProvider, the
 * placed things and InStock, in two tests after a restart.
 */
using Halvorn.Core.Cells;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;

namespace Halvorn.Tests.Play.Grounds;

public sealed class PathTests : PlayTest
{
    private const string Gravel = "ground_gravel", Bricks = "ground_brick";

    [Fact]
    public void Tiles_snap_to_their_grid_and_one_of_another_sort_takes_the_place_of_the_old_one()
    {
        game.Start(player => player.Stock(Bricks, 4));
        var gravel = InStock(Gravel);
        game.OpenWarehouse();
        game.Drag("Red bricks", 30, 33);
        // 30 and 33 are rounded down to multiples of four: 28 and 32.
        Assert.Equal(Cell.GetCell(28, 32), game.Ghost.Spatial.Cell);
        game.Click("ConfirmButton");
        // The camera follows the next tile.
        game.Run(1);

        // Not on its own sort, not on a tree, not on land that is for sale.
        foreach (var (x, y) in new[] { (29, 32), (25, 32), (21, 37) })
        {
            // The clicks fall on the tiles 28:32, where bricks were just laid, 24:32 and 20:36.
            // The tile in hand moves there but can't be confirmed.
            game.Click(x, y);
            Assert.False(game.CanClick("ConfirmButton"));
        }
        game.Click(38, 33);
        game.Run(0.5);
        game.Picture("paths-laying");
        game.Click("ConfirmButton");
        game.Run(1);
        // The way to the entrance isn't the player's, but he may pave it.
        game.LookAt(37, 17);
        game.Click(37, 17);
        game.Click("ConfirmButton");
        // One of the four tiles is still in hand and has to be put back before the stock is
        // counted.
        game.Click("CancelButton");
        // Three of four bricks are laid. The tiles at 36:32 and 36:16 each send a gravel tile back
        // to the warehouse, while that at 28:32 lay on bare ground, hence two.
        Assert.Equal((1, gravel + 2), (InStock(Bricks), InStock(Gravel)));

        game.Restart();
        Assert.Equal(["[28:32]", "[36:16]", "[36:32]"], game.Things(Bricks).Select(tile => $"{tile.Spatial.Cell}").Order());
        // A single ground is left in the cell, so the gravel was replaced and doesn't lie hidden
        // below.
        Assert.Equal(Bricks, Assert.Single(GroundDataProvider.At(Cell.GetCell(36, 32))).TemplateName);
    }

    [Fact]
    public void A_tile_is_bought_moved_onto_another_and_put_away_by_its_menu()
    {
        game.Start(player => player.Level(8).Coins(100));
        game.OpenShop("Buildings", "Paths");
        game.Drag("Red bricks", 45, 29);
        game.Click("ConfirmButton");
        // A bought tile is followed by another offer, which is turned down so that one alone is
        // paid for: 100 coins less 16 leave 84.
        game.Click("CancelButton");
        game.Run(1);
        game.Player.Press(Key.Escape);
        game.Run(1);
        Assert.Equal(84, game.Balance());

        // 38 and 34 belong to the tile 36:32, where gravel lies; the game asks before replacing
        // it, and Agree consents.
        game.Drag(game.PickUp(game.Thing(Bricks)), 38, 34);
        game.Click("ConfirmButton");
        game.Agree();
        game.Click(Assert.Single(GroundDataProvider.At(Cell.GetCell(36, 32))).Owner);
        game.Run(1);
        game.Picture("paths-menu");
        game.Click("icon_back_to_inventory");
        // Putting the bricks away leaves bare ground: the gravel that they replaced doesn't return
        // to its place.
        Assert.Empty(GroundDataProvider.At(Cell.GetCell(36, 32)));
        Assert.Equal(1, InStock(Bricks));
    }

    [Fact]
    public void Many_tiles_are_chosen_by_clicks_and_sweeps_and_go_to_the_warehouse_together()
    {
        game.Start();
        var gravel = InStock(Gravel);
        // The first round is given up with Escape, which must end the choosing and leave no tile
        // marked for the second.
        Begin();
        game.Click(37, 29);
        game.Player.Press(Key.Escape);
        game.Run(0.5);
        game.NothingIsBeingPlaced();
        Assert.False(game.Shows("CommitButton"));

        Begin();
        game.Click(37, 17);
        game.Click(45, 37);
        // The second click takes back the mark of the first, so this tile starts unmarked when it
        // is held further down.
        game.Click(45, 37);
        Assert.Empty(game.Marks.Invalid.Cells);
        // The sweep marks 36:24, 36:28 and 36:32 and on its way back unmarks 36:28, which leaves
        // two.
        game.HoldAndSweep((37, 25), (37, 29), (37, 33), (37, 29));
        // The first click after a sweep counts, and so does holding without moving.
        game.Click(41, 37);
        game.Hold(game.Thing(Gravel, 45, 37));
        game.Run(0.5);
        // Two from the sweep, one from the click at 41:37 and one from holding 45:37. The way to
        // the entrance, clicked first, isn't among them.
        Assert.True(game.Shows("Marked: 4"));
        game.Picture("paths-taking-up");
        game.Click("CommitButton");
        game.Run(0.5);
        game.NothingIsBeingPlaced();

        game.Restart();
        Assert.Equal(gravel + 4, InStock(Gravel));
        // Of the tiles swept over, the middle one is still there, as it was passed twice.
        Assert.Equal([0, 1, 0], new[] { 24, 28, 32 }.Select(y => GroundDataProvider.At(Cell.GetCell(36, y)).Count()));

        void Begin()
        {
            game.OpenWarehouse();
            game.Click("RemoveGroundsButton");
            game.Run(1);
        }
    }

    [Fact]
    public void A_path_that_goes_on_by_itself_goes_around_a_pond_and_ends_where_it_joins_another()
    {
        game.Start(player => player.Stock(Bricks, 20));
        // The pond fills just the tile 28:32, straight ahead of the first one laid, and the count
        // of gravel is taken before anything is built.
        var (terrain, pond, gravel) = (game.Service<ITerrainManager>(), new CellSet(28, 32, 4, 4), game.Things(Gravel).Count);
        terrain.SetTerrain(pond, terrain.GetTemplate("terrain_water")!);
        game.TakeOut(Bricks, 28, 28);
        game.Click(28, 28);
        List<Cell> laid = [];
        // The cell is noted before Enter is pressed, because afterwards the ghost has already gone
        // on to the next tile. The loop ends when the tile on offer can't be confirmed.
        while (game.CanClick("ConfirmButton"))
        {
            laid.Add(game.Ghost.Spatial.Cell);
            game.Player.Press(Key.Enter);
            game.Run(0.6);
        }
        game.Picture("paths-next");
        game.Click("CancelButton");
        // From 28:28 the path can't go on to 28:32, so it turns to 32:28 and then 32:32, beside
        // the gravel at 36:32. The unchanged count of gravel shows that it didn't pave on over
        // that.
        Assert.Equal([Cell.GetCell(28, 28), Cell.GetCell(32, 28), Cell.GetCell(32, 32)], laid);
        Assert.Equal(gravel, game.Things(Gravel).Count);
        terrain.SetTerrain(pond, terrain.GetBaseTerrain());
    }

    [Fact]
    public void Who_paves_a_path_anew_goes_on_along_it_as_far_as_the_gate()
    {
        game.Start(player => player.Stock(Bricks, 4));
        game.TakeOut(Bricks, 36, 28);
        game.Player.Press(Key.Enter);
        game.Run(0.6);
        // Paving existing gravel, the ghost goes on along it by one tile, from 28 to 24 and then
        // to 20.
        Assert.Equal(Cell.GetCell(36, 24), game.Ghost.Spatial.Cell);
        game.Player.Press(Key.Enter);
        game.Run(0.6);
        Assert.Equal(Cell.GetCell(36, 20), game.Ghost.Spatial.Cell);
        game.Player.Press(Key.Enter);
        game.Run(0.6);
        // A fourth tile is in stock, so the ghost may still offer a place, but it mustn't pass the
        // gate to 16.
        Assert.InRange(game.Ghost.Spatial.Cell.Y, 20, 28);
        game.Click("CancelButton");
    }

    private int InStock(string thing) => game.Stock.GetProductCount($"product_{thing}");
}
