using System.Runtime.InteropServices;
using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Finds the rectangles at a place without looking at all others: each is listed in the squares that it reaches into.</summary>
internal sealed class NavRectGrid
{
    /// <summary>A square is eight cells wide, like the largest tile.</summary>
    private const int Shift = 3;

    private readonly Dictionary<(int X, int Y), List<NavRect>> squares = [];
    private readonly List<NavRect> touching = [];

    public void Add(NavRect rect)
    {
        var area = rect.Area;
        for (var x = area.X >> Shift; x <= (area.X2 - 1) >> Shift; x++)
        for (var y = area.Y >> Shift; y <= (area.Y2 - 1) >> Shift; y++)
            InsertInOrder(CollectionsMarshal.GetValueRefOrAddDefault(squares, (x, y), out _) ??= [], rect);
    }

    public void Remove(NavRect rect)
    {
        var area = rect.Area;
        for (var x = area.X >> Shift; x <= (area.X2 - 1) >> Shift; x++)
        for (var y = area.Y >> Shift; y <= (area.Y2 - 1) >> Shift; y++)
            squares.GetValueOrDefault((x, y))?.Remove(rect);
    }

    /// <summary>The oldest of those that hold a cell.</summary>
    public NavRect? At(int x, int y)
    {
        foreach (var rect in In(x >> Shift, y >> Shift))
            if (rect.Area.Contains(x, y)) return rect;
        return null;
    }

    /// <summary>Those that share an edge with an area, the oldest first. They are good until the next question.</summary>
    public ReadOnlySpan<NavRect> Touching(Rectangle2D area)
    {
        touching.Clear();
        for (var x = (area.X - 1) >> Shift; x <= area.X2 >> Shift; x++)
        for (var y = (area.Y - 1) >> Shift; y <= area.Y2 >> Shift; y++)
        foreach (var rect in In(x, y))
            if (rect.Area.HasContact(area) && !touching.Contains(rect)) InsertInOrder(touching, rect);
        return CollectionsMarshal.AsSpan(touching);
    }

    private ReadOnlySpan<NavRect> In(int x, int y) => squares.TryGetValue((x, y), out var rects) ? CollectionsMarshal.AsSpan(rects) : [];

    private static void InsertInOrder(List<NavRect> rects, NavRect rect)
    {
        var place = rects.Count;
        while (place > 0 && rects[place - 1].Order > rect.Order) place--;
        rects.Insert(place, rect);
    }
}
