using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>The soft dark patch under a thing that stands on the ground, as the graphics card gets it.</summary>
/// <param name="Place">Its middle, and the direction of its width.</param>
/// <param name="Size">Half its width and depth; no width if it throws none.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct ContactShadow(Vector4 Place, Vector4 Size)
{
    public ContactShadow(Mesh mesh, Matrix4x4 place) : this(default(Vector4), default)
    {
        // Nothing that floats or swims darkens the ground.
        if (mesh.Airy || MathF.Abs(place.M42) > 0.05f) return;
        var ((x, z), half) = ((mesh.Footprint.Middle.X, mesh.Footprint.Middle.Y), mesh.Footprint.Half);
        var (middle, aside) = (Vector3.Transform(new Vector3(x, 0, z), place), new Vector2(place.M11, place.M13));
        var size = aside.Length();
        Place = new Vector4(middle.X, middle.Z, aside.X / size, aside.Y / size);
        Size = new Vector4(half * size, 0, 0);
    }

    public bool IsThere => Size.X > 0;
}
