using System.Numerics;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>The squares that a patch of ground is drawn with: x, z, width and depth of each, in cells.</summary>
internal sealed class GroundSquares
{
    /// <summary>Level land and the level beds of open water.</summary>
    public List<Vector4> Level { get; } = [];

    /// <summary>Single cells that bend down into the water.</summary>
    public List<Vector4> Shore { get; } = [];

    /// <summary>Where the surface of water may be seen.</summary>
    public List<Vector4> Water { get; } = [];

    public void Fill(Ground ground, Patch patch)
    {
        Level.Clear();
        Shore.Clear();
        Water.Clear();
        for (var z = patch.Z; z < patch.Z + patch.Depth; z++)
        for (var x = patch.X; x < patch.X + patch.Width; x++)
        {
            var (wet, dry) = Around(ground, x, z);
            var cell = new Vector4(x, z, 1, 1);
            if (wet && dry) Shore.Add(cell);
            else Join(Level, cell);
            if (wet) Join(Water, cell);
        }
    }

    /// <summary>Whether there is water, and whether there is land, on a cell or beside it.</summary>
    private static (bool Wet, bool Dry) Around(Ground ground, int x, int z)
    {
        var (wet, dry) = (false, false);
        for (var j = z - 1; j <= z + 1; j++)
        for (var i = x - 1; i <= x + 1; i++)
            if (ground.IsWater(i, j)) wet = true;
            else dry = true;
        return (wet, dry);
    }

    /// <summary>Makes a row longer, and a row that is as long as the one before it one square with that.</summary>
    private static void Join(List<Vector4> squares, Vector4 cell)
    {
        if (squares.Count > 0 && squares[^1] is var row && row.Y == cell.Y && row.W == 1 && row.X + row.Z == cell.X)
            squares[^1] = row with { Z = row.Z + 1 };
        else squares.Add(cell);

        if (squares.Count < 2) return;
        var (before, last) = (squares[^2], squares[^1]);
        if (before.X != last.X || before.Z != last.Z || before.Y + before.W != last.Y) return;
        squares.RemoveAt(squares.Count - 1);
        squares[^1] = before with { W = before.W + 1 };
    }
}
