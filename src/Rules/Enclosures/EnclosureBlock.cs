namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>The cells by which an enclosure grows or shrinks at a time.</summary>
public readonly record struct EnclosureBlock(int X, int Y, int Width, int Height)
{
    public IEnumerable<(int X, int Y)> Cells
    {
        get
        {
            for (var y = Y; y < Y + Height; y++)
            for (var x = X; x < X + Width; x++) yield return (x, y);
        }
    }

    /// <summary>The cell is one of its own, or the fence runs over it once they are gone.</summary>
    public bool Touches(int x, int y) => x >= X - 1 && x <= X + Width && y >= Y - 1 && y <= Y + Height;

    /// <summary>0 for its own cells.</summary>
    public int SquaredDistanceTo(int x, int y)
    {
        var (across, along) = (x - Math.Clamp(x, X, X + Width - 1), y - Math.Clamp(y, Y, Y + Height - 1));
        return across * across + along * along;
    }
}
