using System.Numerics;
using System.Runtime.InteropServices;

namespace Halvorn.Engine.Modelling;

/// <summary>A rectangle that narrows as it rises: hipped roofs, plinths, steps.</summary>
/// <param name="Outline">How far the edges have moved inward, and the height, from the bottom to the top.</param>
public sealed record Hip(Paint Paint, float Width, float Depth, params Vector2[] Outline) : Solid(Paint)
{
    /// <summary>Faces are cut into pieces no longer than this, which hold soft shade.</summary>
    private const float LongestPiece = 1;

    /// <summary>Only the depth narrows: a roof with gables at both ends.</summary>
    public bool Gabled { get; init; }

    internal override void Describe(BinaryWriter recipe)
    {
        base.Describe(recipe);
        recipe.Write("hip");
        recipe.Write(Width);
        recipe.Write(Depth);
        recipe.Write(Gabled);
        recipe.Write(MemoryMarshal.AsBytes<Vector2>(Outline));
    }

    public override float DistanceTo(Vector3 point)
    {
        var i = 0;
        while (i < Outline.Length - 2 && Outline[i + 1].Y < point.Y) i++;
        var (low, high) = (Outline[i], Outline[i + 1]);
        var inset = float.Lerp(low.X, high.X, Math.Clamp((point.Y - low.Y) / Math.Max(high.Y - low.Y, 1e-4f), 0, 1));
        var (halfWidth, halfDepth) = Half(inset);
        var outside = new Vector3(
            MathF.Abs(point.X) - halfWidth, Math.Max(Outline[0].Y - point.Y, point.Y - Outline[^1].Y), MathF.Abs(point.Z) - halfDepth);
        return Vector3.Max(outside, Vector3.Zero).Length() + Math.Min(Math.Max(outside.X, Math.Max(outside.Y, outside.Z)), 0);
    }

    public override Surface Surface(bool plain = false)
    {
        var surface = new Surface();
        for (var i = 0; i < Outline.Length - 1; i++)
        {
            var (low, high) = (Half(Outline[i].X), Half(Outline[i + 1].X));
            var (inward, up) = (Outline[i + 1].X - Outline[i].X, Outline[i + 1].Y - Outline[i].Y);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                Face(new(low.Width, Outline[i].Y, side * low.Depth), new(high.Width, Outline[i + 1].Y, side * high.Depth),
                    new(0, inward, side * up), new(-1, 1, 1));
                Face(new(side * low.Width, Outline[i].Y, low.Depth), new(side * high.Width, Outline[i + 1].Y, high.Depth),
                    Gabled ? new(side, 0, 0) : new(side * up, inward, 0), new(1, 1, -1));
            }
        }
        return surface;

        // From two corners to those on the other side.
        void Face(Vector3 low, Vector3 high, Vector3 normal, Vector3 mirror)
        {
            if (normal == default) return;
            normal = Vector3.Normalize(normal);
            var pieces = Math.Max((int)MathF.Ceiling(Vector3.Distance(low, low * mirror) / LongestPiece), 1);
            for (var piece = 0; piece < pieces; piece++)
                surface.Quad(Add(low, piece), Add(low, piece + 1), Add(high, piece + 1), Add(high, piece));

            int Add(Vector3 corner, int piece) =>
                surface.Add(Vector3.Lerp(corner, corner * mirror, (float)piece / pieces), normal, Paint);
        }
    }

    private (float Width, float Depth) Half(float inset) =>
        (Gabled ? Width / 2 : Math.Max(Width / 2 - inset, 0), Math.Max(Depth / 2 - inset, 0));
}
