using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>A rectangle of cells, as the graphics card gets it.</summary>
/// <param name="Area">x, z, width and depth in cells.</param>
/// <param name="Kind">The number of its kind, where it is all of one.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct GroundSquare(Vector4 Area, Vector4 Kind)
{
    public GroundSquare(int x, int z, int kind = 0) : this(new Vector4(x, z, 1, 1), new Vector4(kind / 255f, 0, 0, 0)) { }
}
