/*
 * Keeps five inward-facing planes of a view, and both tests reject a shape only when it lies
 * wholly behind one of them. Things just outside a corner can therefore pass, and there is no far
 * plane to reject what is distant.
 */
using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering;

/// <summary>What a camera or the sun can see: the planes at the edges of its picture.</summary>
public readonly struct Frustum
{
    private readonly Vector4 left, right, bottom, top, near;

    /// <param name="view">From the world to the corners of the picture.</param>
    public Frustum(Matrix4x4 view)
    {
        // Vectors multiply from the left here, so each column yields one clip coordinate; x >= -w
        // becomes the plane w + x.
        var x = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var y = new Vector4(view.M12, view.M22, view.M32, view.M42);
        var z = new Vector4(view.M13, view.M23, view.M33, view.M43);
        var w = new Vector4(view.M14, view.M24, view.M34, view.M44);
        (left, right, bottom, top, near) = (Unit(w + x), Unit(w - x), Unit(w + y), Unit(w - y), Unit(z));
    }

    public bool Sees(Vector3 middle, float radius)
    {
        var point = new Vector4(middle, 1);
        return Vector4.Dot(left, point) > -radius && Vector4.Dot(right, point) > -radius
            && Vector4.Dot(bottom, point) > -radius && Vector4.Dot(top, point) > -radius && Vector4.Dot(near, point) > -radius;
    }

    public bool Sees(Bounds bounds)
    {
        var (middle, half) = (new Vector4(bounds.Middle, 1), bounds.Size / 2);
        return Reaches(left) && Reaches(right) && Reaches(bottom) && Reaches(top) && Reaches(near);

        // With normal (0.6, 0.8, 0) and half sizes (1, 2, 1), the middle may lie up to 2.2 behind.
        bool Reaches(Vector4 plane) =>
            Vector4.Dot(plane, middle) > -Vector3.Dot(Vector3.Abs(new Vector3(plane.X, plane.Y, plane.Z)), half);
    }

    /// <summary>
    /// Scaling all four numbers makes the dot product a distance that can be compared with a
    /// radius.
    /// </summary>
    private static Vector4 Unit(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
}
