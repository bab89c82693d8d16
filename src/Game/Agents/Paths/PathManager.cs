using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Knows where people can walk in a park, what they can reach from the entrance, and where there is something to do.</summary>
public sealed partial class PathManager
{
    /// <summary>What begins in a lower row is the way to the park, not a part of it.</summary>
    public const int MinYZazEntranceBorder = 16;

    /// <summary>So many cells the first cells of two neighbours may be apart, in either direction.</summary>
    private const int NeighbourReach = 8;

    private readonly List<NavRect> navRects = [];
    private readonly NavRectGrid grid = new();
    private readonly List<Action> changeActions = [];
    private readonly Stack<NavRect> flood = [];
    private readonly MessageSubscriptionToken subscription;
    private Func<Cell?>? entrance;
    private long added;

    public PathManager(IMessageBus bus) => subscription = bus.Subscribe<PreParkHandledMessage>(_ => OnParkHandled());

    /// <summary>Where visitors pay.</summary>
    public NavRect? ParkEntrance { get; private set; }

    /// <summary>It follows what is connected with the entrance. The hospital and other players' parks don't.</summary>
    public bool Initialized => entrance is not null;

    /// <summary>Meanwhile nobody is told that paths have changed; when it ends, all are told once.</summary>
    public bool PathNetworkChangesBlocked
    {
        get;
        set
        {
            field = value;
            NotifyOfPathNetworkChange();
        }
    }

    /// <param name="entranceCell">Is asked at each change, for the entrance may be paved anew.</param>
    public void Initialize(Func<Cell?> entranceCell)
    {
        entrance = entranceCell;
        NotifyOfPathNetworkChange();
    }

    /// <summary>Its park is being taken apart, and nobody needs to hear of each tile.</summary>
    public void DeInitialize()
    {
        subscription.Dispose();
        (entrance, ParkEntrance) = (null, null);
    }

    public void AddNavRect(NavRect rect) => AddNavRects([rect]);

    public void AddNavRects(params ReadOnlySpan<NavRect> rects)
    {
        foreach (var rect in rects)
        {
            rect.SetManager(this);
            navRects.Add(rect);
        }
        NotifyOfPathNetworkChange();
    }

    public void RemoveNavRect(NavRect rect) => RemoveNavRects([rect]);

    public void RemoveNavRects(params ReadOnlySpan<NavRect> rects)
    {
        foreach (var rect in rects)
        {
            if (!navRects.Remove(rect)) continue;
            Unlink(rect);
            rect.ConnectedWithEntrance = false;
        }
        NotifyOfPathNetworkChange();
    }

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyList<NavRect> GetNavRects() => navRects;

    public IEnumerable<NavRect> GetNavRectsInPark(bool strollingAreasOnly) =>
        navRects.Where(rect => InPark(rect) && (rect.StrollingArea || !strollingAreasOnly));

    /// <summary>Places of the park where somebody may suddenly stand. Without a path there are none.</summary>
    /// <param name="apart">Each is on a tile of its own. There may be fewer then.</param>
    public IEnumerable<Cell> DrawStrollingCells(int count, bool apart = false)
    {
        var tiles = GetNavRectsInPark(strollingAreasOnly: true).ToList();
        for (var i = 0; i < count && tiles.Count > 0; i++)
        {
            var tile = tiles[Dice.Shared.Next(tiles.Count)];
            if (apart) tiles.Remove(tile);
            yield return Cell.GetCell(Inside(tile.Area.X, tile.Area.X2), Inside(tile.Area.Y, tile.Area.Y2));
        }

        // Not at the kerb, if the tile is wide enough.
        static int Inside(int from, int to) => Math.Min(Dice.Shared.Next(from + 1, Math.Max(to - 1, from + 1)), to - 1);
    }

    public NavRect? GetNavRectContainingCell(Cell cell) => grid.At(cell.X, cell.Y);

    /// <summary>The one under a place of the world.</summary>
    public NavRect? GetNavRectAt(Vector3 position) => grid.At((int)position.X, (int)position.Z);

    /// <summary>Only strolling areas count.</summary>
    public NavRect? GetClosestNavRectToPosition(Vector3 position) => Closest(position, inPark: false);

    /// <inheritdoc cref="GetClosestNavRectToPosition(Vector3)"/>
    public NavRect? GetClosestNavRectToPosition(Cell cell) => Closest(cell.ToWorldPos(), inPark: false);

    /// <inheritdoc cref="GetClosestNavRectToPosition(Vector3)"/>
    public NavRect? GetClosestNavRectInPark(Vector3 position) => Closest(position, inPark: true);

    /// <inheritdoc cref="GetClosestNavRectToPosition(Vector3)"/>
    public NavRect? GetClosestNavRectInPark(Cell cell) => Closest(cell.ToWorldPos(), inPark: true);

    public bool IsWalkable(Cell cell) => GetNavRectContainingCell(cell) is not null;

    /// <summary>Nobody can walk there, or it is part of the way to the entrance.</summary>
    public bool IsOutside(Cell cell) => GetNavRectContainingCell(cell) is not { } rect || !InPark(rect);

    /// <summary>Visitors can walk there from the entrance.</summary>
    public bool IsConnected(Cell cell) => GetNavRectContainingCell(cell) is { ConnectedWithEntrance: true };

    /// <param name="callback">Must neither register nor unregister one.</param>
    public void RegisterForPathNetworkChanges(Action callback) => changeActions.Add(callback);

    public void UnregisterForPathNetworkChanges(Action callback) => changeActions.Remove(callback);

    public void NotifyOfPathNetworkChange()
    {
        if (!Initialized || PathNetworkChangesBlocked) return;
        FloodFromEntrance();
        foreach (var action in changeActions) action();
    }

    internal void Link(NavRect rect)
    {
        if (rect.Order == 0) rect.Order = ++added;
        foreach (var other in grid.Touching(rect.Area))
        {
            if (Math.Abs(other.Area.X - rect.Area.X) > NeighbourReach || Math.Abs(other.Area.Y - rect.Area.Y) > NeighbourReach) continue;
            rect.RegisterNeighbour(other);
            other.RegisterNeighbour(rect);
        }
        grid.Add(rect);
        rect.Registered = true;
    }

    internal void Unlink(NavRect rect)
    {
        rect.Registered = false;
        grid.Remove(rect);
        rect.ClearNeighbours();
    }

    private static bool InPark(NavRect rect) => rect.Area.Y >= MinYZazEntranceBorder;

    private void OnParkHandled()
    {
        if (Initialized || BaseParkManager.InRehab) return;
        if (ServiceLocator.GetService<IInstanceManager>()?.Current is not { IsOwn: true } park || park.PathManager != this) return;
        var offices = ServiceLocator.GetService<ITicketOfficeManager>();
        Initialize(() => offices.TicketOffice?.GetModule<WorldActionSpotProviderModule>()?.ActionSpots is [var counter, ..]
            ? counter.Cell : null);
    }

    /// <summary>The entrance itself is reached back from a neighbour: alone, it leads nowhere.</summary>
    private void FloodFromEntrance()
    {
        foreach (var rect in navRects) rect.ConnectedWithEntrance = false;
        ParkEntrance = entrance!() is { } cell ? GetNavRectContainingCell(cell) : null;
        if (ParkEntrance is not null) flood.Push(ParkEntrance);
        while (flood.TryPop(out var reached))
        foreach (var neighbour in reached.GetNeighbours())
        {
            if (neighbour.ConnectedWithEntrance) continue;
            neighbour.ConnectedWithEntrance = true;
            flood.Push(neighbour);
        }
    }

    private NavRect? Closest(Vector3 position, bool inPark)
    {
        (NavRect? Rect, float Distance) best = (null, float.PositiveInfinity);
        foreach (var rect in navRects)
        {
            if (!rect.StrollingArea || inPark && !InPark(rect)) continue;
            if (Vector3.DistanceSquared(rect.Center, position) is var distance && distance < best.Distance) best = (rect, distance);
        }
        return best.Rect;
    }
}
