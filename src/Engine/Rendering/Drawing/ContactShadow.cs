using System.Numerics;
using System.Runtime.InteropServices;
using Halvorn.Engine.Modelling;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>The soft dark patch under a thing that stands on the ground, as the graphics card gets it.</summary>
/// <param name="Place">Its middle, and the direction of its width.</param>
/// <param name="Size">Half its width and depth, whether the sun throws it, and how dark it is; no width if there is none.</param>
/// <param name="Foot">How high the thing stands. Nothing that floats or flies darkens the ground, which contact.vert sees to.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct ContactShadow(Vector4 Place, Vector4 Size, Vector4 Foot)
{
    public ContactShadow(Mesh mesh, Matrix4x4 place) : this(default, default, new Vector4(place.M42))
    {
        if (mesh.Airy || place.M42 < -0.05f) return;
        var ((x, z), half) = ((mesh.Footprint.Middle.X, mesh.Footprint.Middle.Y), mesh.Footprint.Half);
        var (middle, aside) = (Vector3.Transform(new Vector3(x, 0, z), place), new Vector2(place.M11, place.M13));
        var size = aside.Length();
        Place = new Vector4(middle.X, middle.Z, aside.X / size, aside.Y / size);
        Size = new Vector4(half * size, 0, 0.42f);
    }

    public bool IsThere => Size.X > 0;

    /// <summary>The patch that the sun makes of a thing.</summary>
    /// <param name="reach">How far it goes on the ground.</param>
    public ContactShadow Thrown(Vector2 reach)
    {
        var (length, half) = (reach.Length(), Math.Min(Size.X, Size.Y));
        var direction = reach / length;
        return new ContactShadow(
            new Vector4(Place.X + direction.X * length / 2, Place.Y + direction.Y * length / 2, direction.X, direction.Y),
            new Vector4(half + length / 2, half, 1, 0.8f), Foot);
    }
}
