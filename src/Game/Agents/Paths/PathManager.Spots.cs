using System.Runtime.InteropServices;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Paths;

/// <content>The places where there is something to do, by their cells.</content>
public sealed partial class PathManager
{
    private readonly Dictionary<(int X, int Y), List<IActionSpot>> spotsByCell = [];

    /// <summary>Where each one is listed. Its thing may have been moved by the time it is taken off.</summary>
    private readonly Dictionary<IActionSpot, Cell> listed = [];

    private int spotsRevision;

    public void RegisterActionSpot(IActionSpot spot)
    {
        var cell = spot.Cell;
        if (!listed.TryAdd(spot, cell)) return;
        (CollectionsMarshal.GetValueRefOrAddDefault(spotsByCell, (cell.X, cell.Y), out _) ??= []).Add(spot);
        spotsRevision++;
    }

    public void UnRegisterActionSpot(IActionSpot spot)
    {
        if (!listed.Remove(spot, out var cell)) return;
        spotsByCell[(cell.X, cell.Y)].Remove(spot);
        spotsRevision++;
    }

    /// <summary>No longer once its thing has been moved or taken away.</summary>
    public bool IsRegistered(IActionSpot spot) => listed.ContainsKey(spot);

    public IEnumerable<IActionSpot> GetActionSpots() => listed.Keys;

    /// <summary>Column by column. They are good until a spot comes or goes.</summary>
    public ReadOnlySpan<IActionSpot> GetActionSpotsInNavRect(NavRect rect)
    {
        if (rect.SpotsRevision != spotsRevision)
        {
            rect.SpotsRevision = spotsRevision;
            rect.Spots.Clear();
            for (var x = rect.Area.X; x < rect.Area.X2; x++)
            for (var y = rect.Area.Y; y < rect.Area.Y2; y++)
                rect.Spots.AddRange(SpotsAt(x, y));
        }
        return CollectionsMarshal.AsSpan(rect.Spots);
    }

    /// <summary>A spot of exactly this kind that is free for somebody.</summary>
    public T? GetActionSpot<T>(GameEntity entity, int x, int y) where T : class, IActionSpot
    {
        foreach (var spot in SpotsAt(x, y))
            if (spot.GetType() == typeof(T) && !spot.Occupied && spot.MayInteract(entity)) return (T)spot;
        return null;
    }

    /// <summary>Looks around a cell ring by ring, short of the range. The cell itself is left out.</summary>
    public T? GetNearestActionSpot<T>(GameEntity entity, Cell cell, int range) where T : class, IActionSpot
    {
        for (var ring = 1; ring < range; ring++)
        {
            var (x, y, alongX, alongY) = (cell.X - ring, cell.Y - ring, 1, 0);
            for (var side = 0; side < 4; side++, (alongX, alongY) = (-alongY, alongX))
            for (var step = 0; step < 2 * ring; step++, (x, y) = (x + alongX, y + alongY))
                if (GetActionSpot<T>(entity, x, y) is { } spot) return spot;
        }
        return null;
    }

    private ReadOnlySpan<IActionSpot> SpotsAt(int x, int y) =>
        spotsByCell.TryGetValue((x, y), out var spots) ? CollectionsMarshal.AsSpan(spots) : [];
}
