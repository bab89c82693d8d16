namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>Which sets of cells an enclosure can have.</summary>
public static class Shapes
{
    /// <summary>All cells hang together by their sides, and there is room between the fences wherever one stands.</summary>
    public static bool CanBeFenced(HashSet<(int X, int Y)> cells) =>
        IsOnePiece(cells) && cells.All(cell => Around(cell).Any(near => IsInside(cells, near)));

    public static bool IsOnePiece(HashSet<(int X, int Y)> cells)
    {
        if (cells.Count == 0) return false;

        HashSet<(int X, int Y)> left = [.. cells];
        var open = new Stack<(int X, int Y)>([cells.First()]);
        while (open.TryPop(out var cell))
        {
            if (!left.Remove(cell)) continue;
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, 0), (1, 0), (0, -1), (0, 1)]) open.Push((cell.X + x, cell.Y + y));
        }
        return left.Count == 0;
    }

    /// <summary>It is one of them, and the fence doesn't run over it.</summary>
    public static bool IsInside(HashSet<(int X, int Y)> cells, (int X, int Y) cell) => Around(cell).All(cells.Contains);

    /// <summary>Itself and its eight neighbours.</summary>
    private static IEnumerable<(int X, int Y)> Around((int X, int Y) cell)
    {
        for (var x = -1; x <= 1; x++)
        for (var y = -1; y <= 1; y++) yield return (cell.X + x, cell.Y + y);
    }
}
