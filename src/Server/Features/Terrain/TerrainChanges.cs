/*
 * Turns a request with whole terrains into a list of changed blocks, and checks land, terrain and
 * the things standing there before it takes fuel and paints. Two maps are compared: one from what
 * the park has stored, one from what it would be after the request. The stored terrains are
 * rewritten only at the end, so a refusal on the way leaves them as they were.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Terrain;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.Terrain;

/// <summary>Paints the land of a park. The game sends whole terrains: what has changed, and what that costs, is found out here.</summary>
internal sealed class TerrainChanges(
    Tables tables, ParkTemplates parks, Sites sites, Payments payments, GameConstants constants, Unlocks unlocks) : IFeature
{
    /// <summary>Enough for a map on which every other block is of one terrain.</summary>
    private const int LongestTerrain = 300_000;

    private readonly Dictionary<string, TerrainRow> terrains = tables.Read<TerrainRow>("terrain").ToDictionary(row => row.Id);

    /// <param name="terrain">All cells of each terrain that has changed; nothing for one that is gone.</param>
    [Command]
    public void ChangeTerrain(Player player, [MaxLength(LongestTerrain)] Dictionary<string, string> terrain, Price pricePayed)
    {
        var park = player.Park;
        unlocks.Require(player, UnlockableFeature.TerrainEditor);
        if (park.State.Type == ParkType.Terra) unlocks.Require(player, UnlockableFeature.TerraTerrain);
        if (!terrain.Keys.All(terrains.ContainsKey)) throw new Refusal("There is no such terrain.");

        // The terrain of cells for which nothing is stored. Each park template needs a row that
        // names it as its base, or First throws.
        var usual = terrains.Values.First(row => row.BaseForPark.Contains(park.State.TemplateId)).Id;
        var stored = park.State.Terrain ??= [];
        var map = new TerrainMap(usual).Paint(stored);
        // A terrain that was sent replaces its stored cells entirely, so only the others are
        // carried over, and of those only what can be unpacked.
        var untouched = stored.Where(kept => !terrain.ContainsKey(kept.Key) && TerrainMap.Unpack(kept.Value) is not null);
        var wanted = new TerrainMap(usual).Paint(untouched.Concat(terrain));
        if (wanted.Flawed) throw new Refusal("The terrain is damaged.");

        var blocks = ChangedBlocks(park, map, wanted);
        CheckThings(park, blocks);
        // Blocks for each new terrain. If three become sand and two grass, the fuel is three times
        // the price of sand plus two times that of grass.
        var counts = blocks.CountBy(block => block.Value).ToDictionary();
        var fuel = counts.Sum(count =>
            count.Value * Painting.PriceOf(count.Key == usual, terrains[count.Key].PriceFuel, constants[Painting.BasePriceConstant]));
        payments.TakeAgreed(player, new BalancePrice(fuel, Currency.Fuel), pricePayed);
        player.Get<PlayerStatistics>().Raise(Tallies.TerrainEdited(counts));

        // Painted onto the old map instead of storing the wanted one, which lacks the cells beyond
        // the land that the game doesn't send.
        foreach (var (block, paint) in blocks)
        foreach (var cell in Painting.CellsOf(block))
            map[cell] = paint;
        // The usual terrain is never stored, as cells without an entry count as it.
        stored.Remove(usual);
        foreach (var id in terrain.Keys.Where(id => id != usual))
            if (map.CellsOf(id) is { Count: > 0 } cells) stored[id] = TerrainMap.Pack(cells);
            else stored.Remove(id);
    }

    /// <summary>With their new terrain. What lies beyond all land that can be bought, the game doesn't send: it stays as it is.</summary>
    private Dictionary<(int X, int Y), string> ChangedBlocks(Park park, TerrainMap map, TerrainMap wanted)
    {
        var state = park.State;
        var land = parks.ExtensionsOf(state.TemplateId).ToList();
        // The first cells past all land of the park, bought or not: a piece at 16 with a width of
        // 16 ends at 32, so 31 is the last cell inside.
        var (right, back) = (land.Max(piece => piece.CellX + piece.Width), land.Max(piece => piece.CellY + piece.Height));
        var owned = land.Where(piece => state.UnlockedExtensions.Contains(piece.Id))
            .Select(piece => new Rectangle2D(piece.CellX, piece.CellY, piece.Width, piece.Height)).ToList();
        // Cells of both maps are needed: one that goes back to the usual terrain may be painted
        // only in the old map.
        var changed = map.Painted.Concat(wanted.Painted).Where(cell => cell.X < right && cell.Y < back && map[cell] != wanted[cell]);
        var blocks = new Dictionary<(int X, int Y), string>();
        foreach (var block in changed.Select(cell => Painting.BlockOf(cell.X, cell.Y)).Distinct())
        {
            // A block is named by one of its cells, and the wanted terrain of that cell stands for
            // the whole block until the others are compared with it below.
            var (paint, cells) = (blocks[block] = wanted[block], Painting.CellsOf(block));
            // Ownership is tested at the cell that names the block, obstacles at every cell of it.
            if (!owned.Exists(piece => piece.Contains(Cell.GetCell(block.X, block.Y)))
                || cells.Any(cell => Painting.At(state.Type, cell.X, cell.Y) != PaintObstacle.None))
                throw new Refusal($"The land at {block} is not the player's.");
            if (cells.Any(cell => wanted[cell] != paint)) throw new Refusal("Land is painted in whole blocks.");
            if (!terrains[paint].AvailableInPark.Contains(state.TemplateId)) throw new Refusal($"{paint} is not for this park.");
        }
        // The caller can count on at least one block, so nobody pays for a request that changes
        // nothing.
        return blocks.Count > 0 ? blocks : throw new Refusal("Nothing has been painted.");
    }

    /// <summary>
    /// Looks at every cell under each thing, but only where its block changes. What already stands
    /// on unchanged ground isn't judged again.
    /// </summary>
    private void CheckThings(Park park, Dictionary<(int X, int Y), string> blocks)
    {
        foreach (var (thing, cells, footing) in sites.Footprints(park))
        foreach (var cell in cells)
            if (blocks.TryGetValue(Painting.BlockOf(cell.X, cell.Y), out var paint)
                && Painting.Under(park.State.Type, thing is Enclosure, footing, paint) != PaintObstacle.None)
                throw new Refusal($"{thing.TemplateId} can't stand on {paint}.");
    }
}
