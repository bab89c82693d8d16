using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Tests.Play.Story;

/// <summary>Sees where something could stand, as a player does by carrying it about.</summary>
internal sealed class Surveyor(TestGame game)
{
    /// <summary>In cells. That much is painted at once.</summary>
    public const int Brush = 2;

    /// <summary>In cells. Large things stand in rows, so that there is room for more.</summary>
    private const int Grid = 4;

    /// <summary>In squares. So much land he can do without.</summary>
    private const int Corner = 4;

    /// <summary>
    /// In cells. At home he keeps a street free from south to north, and others across it at this distance: between them there is room for
    /// the largest enclosure.
    /// </summary>
    private const int Street = 36, Block = 20;

    /// <summary>South of here, his garden at home doesn't take the room of enclosures.</summary>
    private const int Garden = 36;

    /// <summary>Squares on which no path can lie, though it had looked like it. He looks for another way then.</summary>
    public HashSet<Cell> Spoilt { get; } = [];

    private PathManager Paths => game.Service<IInstanceManager>().Own.PathManager;
    private bool IsAtHome => game.Service<IInstanceManager>().Own.ParkManager.ParkTemplate.Type == ParkType.Main;
    private IEntityManager Park => game.Service<IInstanceManager>().Own.EntityManager;

    /// <summary>The nearest place for it, beside a path if there is one and if it needs that.</summary>
    /// <param name="ghost">What he carries.</param>
    /// <param name="favourites">Where he would like it better, if it fits there.</param>
    public Room? FindRoom(GameEntity ghost, IEnumerable<Cell> favourites)
    {
        if (Try(ghost, favourites) is [var best, ..]) return best with { OnPath = true };
        var rooms = new List<Room>();
        var (open, size) = (FindOpenLand(), ghost.Spatial.OccupiedCells.Bounds);
        foreach (var step in size.Width < Grid ? [1] : (int[])[Grid, 1])
        {
            rooms = Search(ghost, step);
            // What is only pretty leaves the room beside the paths to others.
            if (!NeedsPath(ghost) && rooms is not []) return rooms.MaxBy(room => (room.Cell.Y < Garden, DistanceToPath(room.Cell)));
            var good = rooms.Where(room => room.OnPath && !CutsOff(new(room.Cell.X, room.Cell.Y, size.Width, size.Height), open));
            if (good.MinBy(room => room.Cell.DistanceSqr(ghost.Spatial.Cell)) is { } nearest) return nearest;
        }
        return rooms.FirstOrDefault(static room => !room.OnPath);
    }

    /// <summary>Any place beside a path, if there is one.</summary>
    public IEnumerable<Cell> FindWhim(GameEntity ghost)
    {
        Cell[] places = [.. Search(ghost, 1).Where(static room => room.OnPath).Select(static room => room.Cell)];
        return places is [] ? [] : [places[new Random(game.Seed).Next(places.Length)]];
    }

    /// <summary>Where it would fit if there were a path.</summary>
    public IReadOnlyList<Rectangle2D> FindLots(GameEntity ghost)
    {
        var size = ghost.Spatial.OccupiedCells.Bounds;
        return [.. (Search(ghost, Grid) is [_, ..] rooms ? rooms : Search(ghost, 1))
            .Select(room => new Rectangle2D(room.Cell.X, room.Cell.Y, size.Width, size.Height))];
    }

    /// <summary>
    /// The squares on which path has to be laid to reach the nearest of these lots; none if that can't be done. Decorations can make way, and
    /// if he has closed himself in, so can stores that are finished.
    /// </summary>
    /// <param name="piece">Of path.</param>
    /// <param name="lots">Any of them will do.</param>
    /// <param name="pond">What can make way as well.</param>
    public IReadOnlyList<Cell> FindWay(GameEntity piece, IReadOnlyList<Rectangle2D> lots, string? pond) =>
        FindWay(piece, lots, pond, IsDecoration) is [_, ..] way ? way
            : FindWay(piece, lots, pond, static thing => IsDecoration(thing) || thing.GetModule<StoreModule>() is { UnderConstruction: false });

    private IReadOnlyList<Cell> FindWay(GameEntity piece, IReadOnlyList<Rectangle2D> lots, string? pond, Func<GameEntity, bool> canMakeWay)
    {
        var open = FindOpenLand();
        var free = Search(piece, Grid).Select(static room => room.Cell).ToHashSet();
        free.UnionWith(Land(Grid).Where(square => ThingsOn(square) is var things && things.All(canMakeWay)
            && (things is not [] || pond is not null && WaterOn(SquareAt(square), pond) > 0)));
        free.ExceptWith(Spoilt);
        var ways = new Queue<IReadOnlyList<Cell>>(free.Where(IsAtPath).ToList().Select(static cell => (Cell[])[cell]));
        while (ways.TryDequeue(out var way))
        {
            var squares = way.Select(SquareAt).ToList();
            if (lots.Any(lot => lot.HasContact(squares[^1]) && !squares.Exists(lot.Intersects) && !CutsOff(lot, open))) return way;
            foreach (var next in NeighboursOf(way[^1]))
                if (free.Remove(next)) ways.Enqueue([.. way, next]);
        }
        return [];
    }

    /// <summary>The squares that paths could reach one day.</summary>
    private HashSet<Cell> FindOpenLand() => Reach([.. Land(Grid).Where(square => ThingsOn(square).All(IsDecoration))]);

    /// <summary>With something there, a good part of the open land could no longer be reached. At home, streets lead everywhere.</summary>
    private bool CutsOff(Rectangle2D lot, HashSet<Cell> open)
    {
        if (IsAtHome) return false;
        var left = open.Where(square => !lot.Intersects(SquareAt(square))).ToHashSet();
        return Reach(left).Count < left.Count - Corner;
    }

    private HashSet<Cell> Reach(HashSet<Cell> open)
    {
        var reached = open.Where(IsAtPath).ToHashSet();
        for (var next = new Queue<Cell>(reached); next.TryDequeue(out var square);)
            foreach (var neighbour in NeighboursOf(square))
                if (open.Contains(neighbour) && reached.Add(neighbour)) next.Enqueue(neighbour);
        return reached;
    }

    private static Cell[] NeighboursOf(Cell square) =>
    [
        Cell.GetCell(square.X - Grid, square.Y), Cell.GetCell(square.X + Grid, square.Y),
        Cell.GetCell(square.X, square.Y - Grid), Cell.GetCell(square.X, square.Y + Grid),
    ];

    public IReadOnlyList<GameEntity> ThingsOn(Cell square) => ThingsOn(SquareAt(square));

    public static Rectangle2D SquareAt(Cell corner) => new(corner.X, corner.Y, Grid, Grid);

    /// <summary>The corner of a square where nothing stands and no pond is yet, as far as possible from all paths.</summary>
    public Cell? FindMeadow(int size, string pond) =>
        Land(Grid).Where(corner => new Rectangle2D(corner.X, corner.Y, size, size) is var meadow && CellsOf(meadow).All(IsFree)
            && WaterOn(meadow, pond) == 0).MaxBy(DistanceToPath);

    /// <summary>Where it would fit beside a path if there were less water.</summary>
    /// <param name="ghost">What he carries.</param>
    /// <param name="pond">The name of what is painted there.</param>
    public Rectangle2D? FindShore(GameEntity ghost, string pond) =>
        FindLotsAtPath(ghost).Where(lot => ThingsOn(lot) is [] && WaterOn(lot, pond) > 0).MinBy(lot => WaterOn(lot, pond));

    /// <summary>In cells.</summary>
    public int WaterOn(Rectangle2D area, string pond)
    {
        var terrain = game.Service<ITerrainManager>();
        return CellsOf(area).Count(cell => $"{terrain.GetTerrainAt(cell.X, cell.Y).Id}" == pond);
    }

    /// <summary>The fewest decorations in whose place it would fit beside a path; none if nothing else is missing, or if it needs no path.</summary>
    public IReadOnlyList<GameEntity> FindGrove(GameEntity ghost)
    {
        if (!NeedsPath(ghost)) return [];
        return FindLotsAtPath(ghost).Select(ThingsOn).Where(static things => things.All(IsDecoration)).MinBy(static things => things.Count) ?? [];
    }

    /// <summary>Whatever stands there or lies there.</summary>
    private IEnumerable<Rectangle2D> FindLotsAtPath(GameEntity ghost)
    {
        var (size, extensions) = (ghost.Spatial.OccupiedCells.Bounds, game.Service<IExtensionManager>());
        return Land(Brush).Select(corner => new Rectangle2D(corner.X, corner.Y, size.Width, size.Height))
            .Where(lot => !IsOnStreet(lot) && CellsOf(lot).All(cell => extensions.IsPositionUnlocked(cell.X, cell.Y))
                && new CellSet(lot.X, lot.Y, lot.Width, lot.Height).GetBorderingCells(1).Any(Paths.IsConnected));
    }

    private IReadOnlyList<GameEntity> ThingsOn(Rectangle2D area) => [.. CellsOf(area).SelectMany(ThingsAt).Distinct()];

    /// <summary>What he carries is in nobody's way.</summary>
    private IEnumerable<GameEntity> ThingsAt(Cell cell) =>
        Park.GetEntitiesAt(cell).Where(static thing => thing.CurrentState != GameEntityState.Placing);

    private static bool IsDecoration(GameEntity thing) => thing.HasModule<DecorationDataProvider>();

    private bool IsFree(Cell cell) => game.Service<IExtensionManager>().IsPositionUnlocked(cell.X, cell.Y) && !ThingsAt(cell).Any();

    private static IEnumerable<Cell> CellsOf(Rectangle2D area) =>
        from x in Enumerable.Range(area.X, area.Width)
        from y in Enumerable.Range(area.Y, area.Height)
        select Cell.GetCell(x, y);

    private bool IsAtPath(Cell cell) => Paths.IsConnected(Cell.GetCell(cell.X - 1, cell.Y)) || Paths.IsConnected(Cell.GetCell(cell.X + Grid, cell.Y))
        || Paths.IsConnected(Cell.GetCell(cell.X, cell.Y - 1)) || Paths.IsConnected(Cell.GetCell(cell.X, cell.Y + Grid));

    private double DistanceToPath(Cell cell) => Paths.GetNavRects().Where(static rect => rect.ConnectedWithEntrance)
        .Min(rect => Cell.GetCell(rect.Area.X, rect.Area.Y).DistanceSqr(cell));

    private static bool NeedsPath(GameEntity ghost) => ghost.HasModule<PathNetworkConnectionModule>();

    private List<Room> Search(GameEntity ghost, int step)
    {
        var (size, isPath) = (ghost.Spatial.OccupiedCells.Bounds, ghost.HasModule<GroundDataProvider>());
        // To carry it somewhere takes long, so he first looks whether anything is there.
        var taken = NeedsPath(ghost) || IsDecoration(ghost) ? Land(1).Where(cell => !IsFree(cell)).ToHashSet() : [];
        return Try(ghost, Land(step).Where(cell => new Rectangle2D(cell.X, cell.Y, size.Width, size.Height) is var lot
            && (isPath || !IsOnStreet(lot)) && !CellsOf(lot).Any(taken.Contains)));
    }

    private bool IsOnStreet(Rectangle2D lot) => IsAtHome
        && (lot.X < Street + Grid && lot.X + lot.Width > Street || Enumerable.Range(lot.Y, lot.Height).Any(static y => y % Block >= Block - Grid));

    private List<Room> Try(GameEntity ghost, IEnumerable<Cell> cells)
    {
        var (placing, path) = (ghost.GetModule<IPlacableModule>()!, ghost.GetModule<PathNetworkConnectionModule>());
        var (start, rooms) = (ghost.Spatial.Cell, new List<Room>());
        foreach (var cell in cells)
        {
            ghost.Spatial.MoveTo(cell.X, cell.Y);
            placing.GetInvalidCells(out var reasons, forceRefresh: true);
            if (reasons.Count == 0) rooms.Add(new(cell, path is not { IsReached: false }));
        }
        ghost.Spatial.MoveTo(start);
        return rooms;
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
