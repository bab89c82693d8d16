using System.Numerics;

namespace Halvorn.Engine.Modelling;

/// <summary>Petals about a middle, open to the sky and as thin as paper: a flower for few triangles.</summary>
/// <param name="Heart">The paint of its middle, into which the petals run.</param>
/// <param name="Cup">How much higher the tips are than the middle.</param>
public sealed record Bloom(Paint Paint, Paint Heart, int Petals, float Radius, float Cup) : Solid(Paint)
{
    /// <summary>How far the gaps between petals are from the middle, and where a petal is widest, as a share of half of it.</summary>
    private const float Gap = 0.5f, Width = 0.68f;

    internal override void Describe(BinaryWriter recipe)
    {
        base.Describe(recipe);
        recipe.Write("bloom");
        Heart.Describe(recipe);
        recipe.Write(Petals);
        recipe.Write(Radius);
        recipe.Write(Cup);
    }

    public override float DistanceTo(Vector3 point) =>
        Math.Max(new Vector2(point.X, point.Z).Length() - Radius, MathF.Abs(point.Y - Cup / 2) - MathF.Abs(Cup) / 2);

    public override Surface Surface(bool plain = false)
    {
        var surface = new Surface();
        var half = MathF.PI / Petals;
        for (var i = 0; i < Petals; i++)
        {
            var middle = 2 * half * i;
            var rim = new[]
            {
                Add(middle - half, Gap), Add(middle - half * Width, 0.86f), Add(middle, 1), Add(middle + half * Width, 0.86f), Add(middle + half, Gap),
            };
            var heart = surface.Add(default, Vector3.UnitY, Heart);
            for (var j = 0; j < rim.Length - 1; j++) surface.Triangle(heart, rim[j], rim[j + 1]);
        }
        return surface;

        int Add(float angle, float far)
        {
            var (x, z) = MathF.SinCos(angle);
            var normal = Vector3.Normalize(new Vector3(-x * Cup, Radius, -z * Cup));
            return surface.Add(new Vector3(x * far * Radius, far * far * Cup, z * far * Radius), normal, far < 0.5f ? Paint.Times(0.85f) : Paint);
        }
    }
}
