using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>A rectangle of cells, as the graphics card gets it.</summary>
/// <param name="Area">x, z, width and depth in cells.</param>
/// <param name="Kind">The number of its kind, where it is all of one; its height; which raised part it is; how far below the top.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct GroundSquare(Vector4 Area, Vector4 Kind)
{
    public GroundSquare(int x, int z, int kind = 0, float height = 0, RaisedPart part = default, float below = 0)
        : this(new Vector4(x, z, 1, 1), new Vector4(kind / 255f, height, (int)part, below)) { }

    /// <summary>An upright one, a cell long, which runs from left to right for those who see it.</summary>
    public static GroundSquare Wall(int x, int z, int alongX, int alongZ, int kind, float top, float depth) =>
        new(new Vector4(x, z, alongX, alongZ), new Vector4(kind / 255f, top, 0, depth));
}
