using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Tests.Play.Story;

/// <summary>Sees where something could stand, as a player does by carrying it about.</summary>
internal sealed class Surveyor(TestGame game)
{
    /// <summary>In cells. Large things stand in rows, so that there is room for more.</summary>
    private const int Grid = 4;

    private PathManager Paths => game.Service<IInstanceManager>().Own.PathManager;

    /// <summary>The nearest place for it, beside a path if there is one and if it needs that.</summary>
    public Room? FindRoom(GameEntity ghost)
    {
        var rooms = Search(ghost, ghost.Spatial.OccupiedCells.Bounds.Width < Grid ? 1 : Grid);
        if (!rooms.Exists(static room => room.OnPath)) rooms.AddRange(Search(ghost, 1));
        return rooms.OrderBy(static room => !room.OnPath).ThenBy(room => room.Cell.DistanceSqr(ghost.Spatial.Cell)).FirstOrDefault();
    }

    /// <summary>Where the path has to go on next; none if it can't come any nearer.</summary>
    public Cell? FindWay(GameEntity piece, Cell goal)
    {
        var end = Paths.GetNavRects().Where(static rect => rect.ConnectedWithEntrance)
            .Min(rect => Cell.GetCell(rect.Area.X, rect.Area.Y).DistanceSqr(goal));
        return Search(piece, Grid).Select(static room => room.Cell).Where(IsAtPath).OrderBy(cell => cell.DistanceSqr(goal))
            .FirstOrDefault(cell => cell.DistanceSqr(goal) < end);

        bool IsAtPath(Cell cell) => Paths.IsConnected(Cell.GetCell(cell.X - 1, cell.Y)) || Paths.IsConnected(Cell.GetCell(cell.X + Grid, cell.Y))
            || Paths.IsConnected(Cell.GetCell(cell.X, cell.Y - 1)) || Paths.IsConnected(Cell.GetCell(cell.X, cell.Y + Grid));
    }

    private List<Room> Search(GameEntity ghost, int step)
    {
        var (placing, start, rooms) = (ghost.GetModule<IPlacableModule>()!, ghost.Spatial.Cell, new List<Room>());
        var (extensions, needsPath) = (game.Service<IExtensionManager>(), ghost.HasModule<PathNetworkConnectionModule>());
        var land = extensions.GetAccessibleBounds();
        for (var y = land.Y; y < land.Y + land.Height; y += step)
        for (var x = land.X; x < land.X + land.Width; x += step)
        {
            if (!extensions.IsPositionUnlocked(x, y)) continue;
            ghost.Spatial.MoveTo(x, y);
            placing.GetInvalidCells(out var reasons, forceRefresh: true);
            if (reasons.Count == 0) rooms.Add(new(Cell.GetCell(x, y), !needsPath || IsReached()));
        }
        ghost.Spatial.MoveTo(start);
        return rooms;

        // Visitors stand all around an enclosure, but its spots are made only when it is set down.
        bool IsReached() => (ghost.HasModule<ActionSpotProviderModule>() ? ghost.Spatial.OccupiedCells.GetBorderingCells(1)
            : ghost.GetModule<IActionSpotProviderModule>()!.ActionSpots.Select(static spot => spot.Cell)).Any(Paths.IsConnected);
    }

    /// <param name="Cell">For its corner.</param>
    /// <param name="OnPath">Visitors can get there.</param>
    public sealed record Room(Cell Cell, bool OnPath);
}
