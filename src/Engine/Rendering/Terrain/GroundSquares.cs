namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>The squares that a patch of ground is drawn with.</summary>
internal sealed class GroundSquares
{
    /// <summary>Level land of one kind; most of a park, and the cheapest to draw.</summary>
    public List<GroundSquare> Plain { get; } = [];

    /// <summary>Level land where kinds meet, and the level beds of open water.</summary>
    public List<GroundSquare> Border { get; } = [];

    /// <summary>Single cells that bend down into the water.</summary>
    public List<GroundSquare> Shore { get; } = [];

    /// <summary>Where the surface of water may be seen.</summary>
    public List<GroundSquare> Water { get; } = [];

    public void Fill(Ground ground, Patch patch)
    {
        foreach (var list in (ReadOnlySpan<List<GroundSquare>>)[Plain, Border, Shore, Water]) list.Clear();
        for (var z = patch.Z; z < patch.Z + patch.Depth; z++)
        for (var x = patch.X; x < patch.X + patch.Width; x++)
        {
            var (wet, dry, kind) = Around(ground, x, z);
            if (wet && dry) Shore.Add(new GroundSquare(x, z));
            else if (wet || kind == 0) Join(Border, new GroundSquare(x, z));
            else Join(Plain, new GroundSquare(x, z, kind));
            if (wet) Join(Water, new GroundSquare(x, z));
        }
    }

    /// <summary>Whether there is water and whether there is land on a cell or beside it, and the kind that is seen if it is only one.</summary>
    private static (bool Wet, bool Dry, int Kind) Around(Ground ground, int x, int z)
    {
        var (wet, dry, kind) = (false, false, SeenAt(x, z));
        for (var j = z - 1; j <= z + 1; j++)
        for (var i = x - 1; i <= x + 1; i++)
        {
            if (ground.IsWater(i, j)) wet = true;
            else dry = true;
            if (SeenAt(i, j) != kind) kind = 0;
        }
        return (wet, dry, kind);

        int SeenAt(int i, int j) => ground.PavingAt(i, j) is > 0 and var paving ? paving : ground.SoilAt(i, j);
    }

    /// <summary>Makes a row longer, and a row that is as long as the one before it one square with that.</summary>
    private static void Join(List<GroundSquare> squares, GroundSquare cell)
    {
        if (squares.Count > 0 && squares[^1] is var row && row.Kind == cell.Kind && row.Area is { W: 1 } area
            && area.Y == cell.Area.Y && area.X + area.Z == cell.Area.X)
            squares[^1] = row with { Area = area with { Z = area.Z + 1 } };
        else squares.Add(cell);

        if (squares.Count < 2) return;
        var (before, last) = (squares[^2], squares[^1]);
        if (before.Kind != last.Kind || before.Area.X != last.Area.X || before.Area.Z != last.Area.Z
            || before.Area.Y + before.Area.W != last.Area.Y) return;
        squares.RemoveAt(squares.Count - 1);
        squares[^1] = before with { Area = before.Area with { W = before.Area.W + 1 } };
    }
}
