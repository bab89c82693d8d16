using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Tests.Play.Story;

/// <summary>Sees where something could stand, as a player does by carrying it about.</summary>
internal sealed class Surveyor(TestGame game)
{
    /// <summary>In cells. Large things stand in rows, so that there is room for more.</summary>
    private const int Grid = 4;

    /// <summary>He lays a way to the west, and keeps the land on both sides of it for enclosures.</summary>
    private static readonly Rectangle2D Avenue = new(8, 36, 20, 4), West = new(8, 28, 20, 20);

    private PathManager Paths => game.Service<IInstanceManager>().Own.PathManager;
    private IEntityManager Park => game.Service<IInstanceManager>().Own.EntityManager;

    /// <summary>The nearest place for it, beside a path if there is one and if it needs that.</summary>
    public Room? FindRoom(GameEntity ghost)
    {
        var rooms = Search(ghost, ghost.Spatial.OccupiedCells.Bounds.Width < Grid ? 1 : Grid);
        if (!rooms.Exists(static room => room.OnPath)) rooms.AddRange(Search(ghost, 1));
        return NeedsPath(ghost)
            ? rooms.OrderBy(static room => !room.OnPath).ThenBy(room => room.Cell.DistanceSqr(ghost.Spatial.Cell)).FirstOrDefault()
            // What is only pretty leaves the room beside the paths to others.
            : rooms.MaxBy(room => DistanceToPath(room.Cell));
    }

    /// <summary>Where it would fit if there were a path.</summary>
    public IReadOnlyList<Rectangle2D> FindLots(GameEntity ghost)
    {
        var size = ghost.Spatial.OccupiedCells.Bounds;
        return [.. Search(ghost, 1).Select(room => new Rectangle2D(room.Cell.X, room.Cell.Y, size.Width, size.Height))];
    }

    /// <summary>
    /// The squares on which path has to be laid to reach the nearest of these lots; none if that can't be done. Decorations can make way.
    /// </summary>
    public IReadOnlyList<Cell> FindWay(GameEntity piece, IReadOnlyList<Rectangle2D> lots)
    {
        var free = Search(piece, Grid).Select(static room => room.Cell).ToHashSet();
        var decorations = Park.GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS).ToHashSet();
        free.UnionWith(Land(Grid).Where(square => ThingsOn(square) is { Count: > 0 } things && things.All(decorations.Contains)));
        var ways = new Queue<IReadOnlyList<Cell>>(free.Where(IsAtPath).ToList().Select(static cell => (Cell[])[cell]));
        while (ways.TryDequeue(out var way))
        {
            var squares = way.Select(static cell => new Rectangle2D(cell.X, cell.Y, Grid, Grid)).ToList();
            if (lots.Any(lot => lot.HasContact(squares[^1]) && !squares.Exists(lot.Intersects))) return way;
            var (x, y) = (way[^1].X, way[^1].Y);
            foreach (var next in (Cell[])[Cell.GetCell(x - Grid, y), Cell.GetCell(x + Grid, y), Cell.GetCell(x, y - Grid), Cell.GetCell(x, y + Grid)])
                if (free.Remove(next)) ways.Enqueue([.. way, next]);
        }
        return [];
    }

    public IReadOnlyList<GameEntity> ThingsOn(Cell square) =>
    [
        .. (from x in Enumerable.Range(square.X, Grid)
            from y in Enumerable.Range(square.Y, Grid)
            from thing in Park.GetEntitiesAt(Cell.GetCell(x, y))
            select thing).Distinct(),
    ];

    private bool IsAtPath(Cell cell) => Paths.IsConnected(Cell.GetCell(cell.X - 1, cell.Y)) || Paths.IsConnected(Cell.GetCell(cell.X + Grid, cell.Y))
        || Paths.IsConnected(Cell.GetCell(cell.X, cell.Y - 1)) || Paths.IsConnected(Cell.GetCell(cell.X, cell.Y + Grid));

    private double DistanceToPath(Cell cell) => Paths.GetNavRects().Where(static rect => rect.ConnectedWithEntrance)
        .Min(rect => Cell.GetCell(rect.Area.X, rect.Area.Y).DistanceSqr(cell));

    private static bool NeedsPath(GameEntity ghost) => ghost.HasModule<PathNetworkConnectionModule>();

    private List<Room> Search(GameEntity ghost, int step)
    {
        var (placing, start, rooms) = (ghost.GetModule<IPlacableModule>()!, ghost.Spatial.Cell, new List<Room>());
        var (needsPath, size) = (NeedsPath(ghost), ghost.Spatial.OccupiedCells.Bounds);
        var kept = needsPath ? Avenue : ghost.HasModule<DecorationDataProvider>() ? West : null;
        foreach (var cell in Land(step))
        {
            if (kept?.Intersects(new(cell.X, cell.Y, size.Width, size.Height)) == true) continue;
            ghost.Spatial.MoveTo(cell.X, cell.Y);
            placing.GetInvalidCells(out var reasons, forceRefresh: true);
            if (reasons.Count == 0) rooms.Add(new(cell, !needsPath || IsReached()));
        }
        ghost.Spatial.MoveTo(start);
        return rooms;

        // Visitors stand all around an enclosure, but its spots are made only when it is set down.
        bool IsReached() => (ghost.HasModule<ActionSpotProviderModule>() ? ghost.Spatial.OccupiedCells.GetBorderingCells(1)
            : ghost.GetModule<IActionSpotProviderModule>()!.ActionSpots.Select(static spot => spot.Cell)).Any(Paths.IsConnected);
    }

    /// <summary>His own, in steps of so many cells. Paths lie on multiples of <see cref="Grid"/>.</summary>
    private IEnumerable<Cell> Land(int step)
    {
        var extensions = game.Service<IExtensionManager>();
        var land = extensions.GetAccessibleBounds();
        for (var y = land.Y - land.Y % step; y < land.Y + land.Height; y += step)
        for (var x = land.X - land.X % step; x < land.X + land.Width; x += step)
            if (extensions.IsPositionUnlocked(x, y)) yield return Cell.GetCell(x, y);
    }

    /// <param name="Cell">For its corner.</param>
    /// <param name="OnPath">Visitors can get there.</param>
    public sealed record Room(Cell Cell, bool OnPath);
}
