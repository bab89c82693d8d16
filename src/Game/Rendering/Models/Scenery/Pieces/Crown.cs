using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>
/// Leaves pressed from clay, in puffs about a middle, lighter toward the top. Pieces inside it grow on its outside: fruits, blossoms.
/// </summary>
public sealed record Crown : Repeated
{
    public Paint Paint { get; init; }

    /// <summary>Half its width, height and depth.</summary>
    public Vector3 Radius { get; init; }

    public int Puffs { get; init; } = 8;

    /// <summary>How large a puff is, compared with the crown.</summary>
    public float Puff { get; init; } = 0.46f;

    private float Width => Math.Min(Radius.X, Radius.Z);

    /// <summary>The puffs of a flat crown are as flat as the crown itself.</summary>
    private float Flat => Math.Min(Radius.Y / Width, 1);

    internal override void Shape(Workbench bench)
    {
        var flat = Flat < 0.85f ? new Vector3(0, Flat, 0) : default;
        var heart = Heart(Vector3.One);
        var girth = Puffs == 1 ? Width : Width * 0.74f;
        bench.Press(-heart, heart, girth, girth, Paint.Marked, thin: flat);
        for (var i = 0; i < Puffs - 1; i++)
        {
            var (middle, radius) = PuffAt(i);
            bench.Press(middle, middle, radius, radius, Paint.Times(0.84f + 0.3f * (middle.Y / Radius.Y + 1) / 2).Marked, thin: flat);
        }
        if (Pieces.Count > 0) base.Shape(bench);
    }

    protected override Matrix4x4 Place(int number)
    {
        // Where a ray from the heart leaves the last puff, seen as if the crown were round.
        var way = Direction(number, Count, -0.45f);
        var far = Width * 0.74f;
        for (var i = 0; i < Puffs - 1; i++)
        {
            var (middle, radius) = PuffAt(i);
            middle -= Heart(way);
            middle.Y /= Flat;
            var along = Vector3.Dot(middle, way);
            var beside = radius * radius - (middle.LengthSquared() - along * along);
            if (beside > 0) far = Math.Max(far, along + MathF.Sqrt(beside));
        }
        var at = Heart(way) + way * far * new Vector3(1, Flat, 1);
        // Upright pieces point outward.
        var up = Vector3.Normalize(way / new Vector3(1, Flat, 1));
        var side = Vector3.Normalize(Vector3.Cross(up, new Vector3(0.3f, 0.1f, 0.9f)));
        var other = Vector3.Cross(side, up);
        return new Matrix4x4(side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, other.X, other.Y, other.Z, 0, at.X, at.Y, at.Z, 1);
    }

    /// <summary>The middle of a long crown is a line; this is the place on it for what lies in a direction.</summary>
    private Vector3 Heart(Vector3 way) => way * new Vector3(Radius.X - Width, 0, Radius.Z - Width);

    private (Vector3 Middle, float Radius) PuffAt(int number)
    {
        var size = Puff * (1 + 0.14f * Luck(number + 1));
        var way = Direction(number, Puffs - 1, -0.5f);
        return (Heart(way) + way * new Vector3(Width, Radius.Y, Width) * (1 - size), Width * size);
    }

    /// <summary>Spreads directions evenly over what lies above a height from -1 to 1.</summary>
    private static Vector3 Direction(int number, int count, float lowest)
    {
        var height = float.Lerp(lowest, 1, (number + 0.5f) / count);
        var (x, z) = MathF.SinCos(number * 2.39996f);
        return new Vector3(x, 0, z) * MathF.Sqrt(1 - height * height) + new Vector3(0, height, 0);
    }
}
