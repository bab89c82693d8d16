using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Terrain;

namespace Halvorn.Fennic.Features.Terrain;

/// <summary>The blocks that the player has painted and not paid for: what they cost, and what they were before.</summary>
public sealed class WetPaint(ITerrainManager terrain)
{
    private readonly Dictionary<(int X, int Y), (ITerrainTemplate Paint, ITerrainTemplate[] Before)> blocks = [];

    /// <summary>The fuel for all of them.</summary>
    public long Price { get; private set; }

    /// <summary>How many have become each terrain.</summary>
    public Dictionary<string, int> Counts => blocks.Values.CountBy(static block => $"{block.Paint.Id}").ToDictionary();

    public static long PriceOf(ITerrainTemplate paint, ITerrainManager terrain) =>
        Painting.PriceOf(paint == terrain.GetBaseTerrain(), paint.Price?.Amount ?? 0, Const.Get(Painting.BasePriceConstant));

    /// <summary>A block that is painted back is as it was, and costs nothing.</summary>
    public void Paint((int X, int Y) block, ITerrainTemplate paint)
    {
        var cells = Painting.CellsOf(block);
        var painted = blocks.Remove(block, out var old);
        var before = painted ? old.Before : Array.ConvertAll(cells, cell => terrain.GetTerrainAt(cell.X, cell.Y));
        if (painted) Price -= PriceOf(old.Paint, terrain);
        if (paint == before[0])
        {
            Restore(block, before);
            return;
        }

        blocks[block] = (paint, before);
        Price += PriceOf(paint, terrain);
        foreach (var (x, y) in cells) terrain.SetTerrainAt(x, y, paint);
    }

    public void WipeOff()
    {
        foreach (var (block, (_, before)) in blocks) Restore(block, before);
        blocks.Clear();
        Price = 0;
    }

    private void Restore((int X, int Y) block, ITerrainTemplate[] before)
    {
        foreach (var ((x, y), land) in Painting.CellsOf(block).Zip(before)) terrain.SetTerrainAt(x, y, land);
    }
}
