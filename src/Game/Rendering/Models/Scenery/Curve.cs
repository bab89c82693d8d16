using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>A soft line that passes through points.</summary>
internal readonly struct Curve(Vector3[] points)
{
    public int Bends => points.Length - 1;

    /// <param name="way">From 0 at the first point; each whole number is the next one.</param>
    public Vector3 At(float way)
    {
        var i = Math.Min((int)way, Bends - 1);
        var share = way - i;
        var (a, b, c, d) = (Point(i - 1), Point(i), Point(i + 1), Point(i + 2));
        return b + share * ((c - a) / 2 + share * (a - 2.5f * b + 2 * c - d / 2 + share * (1.5f * (b - c) + (d - a) / 2)));
    }

    private Vector3 Point(int i) => points[Math.Clamp(i, 0, points.Length - 1)];
}
