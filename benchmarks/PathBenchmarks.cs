/*
 * Measures how the path network copes with changes and how long a search for a route takes. Pave
 * builds the network once, with listeners that ask about their spots, and the benchmarks share it.
 * Those that change it must therefore leave an equal network behind for the next call.
 */
using BenchmarkDotNet.Attributes;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Benchmarks;

/// <summary>Works on 1,000 tiles. After each change, 100 enclosures of 64 spots ask whether they are reached.</summary>
[ShortRunJob, MemoryDiagnoser]
public class PathBenchmarks
{
    private const int Tile = 4, Across = 40, Along = 25;

    private readonly PathManager paths = new(new MessageBus());
    private readonly PathFinder finder = new();
    private readonly NavRect island = new(400, 400, Tile, Tile, strollingArea: true);
    private NavRect[] tiles = null!;

    [GlobalSetup]
    public void Pave()
    {
        paths.AddNavRects(tiles = Square());
        paths.AddNavRect(island);
        for (var enclosure = 0; enclosure < 100; enclosure++)
        {
            // None of them is on a path, so all have to be looked at.
            Cell[] spots = [.. new CellSet(200 + enclosure, 200, 16, 16).GetBorderingCells(1)];
            paths.RegisterForPathNetworkChanges(() => Array.Exists(spots, paths.IsConnected));
        }
        paths.Initialize(static () => Cell.GetCell(1, 17));
    }

    [Benchmark]
    public void LayAndTakeUpOneTile()
    {
        // Lies at 160, 16, right beside the first row, whose last tile covers 156 to 159.
        var tile = new NavRect(Across * Tile, 16, Tile, Tile, strollingArea: true);
        paths.AddNavRect(tile);
        paths.RemoveNavRect(tile);
    }

    [Benchmark]
    public void ReplaceAllTiles()
    {
        paths.PathNetworkChangesBlocked = true;
        paths.RemoveNavRects(tiles);
        // The field has to follow the swap, as the next call removes the tiles it finds there.
        paths.AddNavRects(tiles = Square());
        paths.PathNetworkChangesBlocked = false;
    }

    [Benchmark]
    public bool RouteFromCornerToCorner() => finder.FindPath(tiles[0], tiles[^1]);

    /// <summary>
    /// The island at 400, 400 touches no tile, so the search can't end early by arriving.
    /// </summary>
    [Benchmark]
    public bool RouteToAnIsland() => finder.FindPath(tiles[0], island);

    /// <summary>
    /// Fills row by row: tile 41 lies at 4, 20 and the last, 999, at 156, 112.
    /// </summary>
    private static NavRect[] Square() =>
        [.. Enumerable.Range(0, Across * Along).Select(i => new NavRect(i % Across * Tile, 16 + i / Across * Tile, Tile, Tile, true))];
}
