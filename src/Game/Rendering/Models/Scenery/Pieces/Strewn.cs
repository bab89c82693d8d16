using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces strewn evenly over a rectangle or an oval on the ground, each turned its own way.</summary>
public sealed record Strewn : Repeated
{
    /// <summary>Width and depth.</summary>
    public Vector2 Area { get; init; }

    /// <summary>An oval, highest in the middle if it has a rise.</summary>
    public bool Round { get; init; }

    /// <summary>How much higher the middle is than the rim.</summary>
    public float Rise { get; init; }

    /// <summary>Other numbers strew in another way.</summary>
    public int Seed { get; init; }

    protected override Matrix4x4 Place(int number)
    {
        var at = Round ? InOval(number) : new Vector2(Share(number, 0.754877666f), Share(number, 0.569840296f)) * 2 - Vector2.One;
        var height = Rise * (1 - at.LengthSquared());
        return Turned((number + Seed) * 137.5f) * Matrix4x4.CreateTranslation(at.X * Area.X / 2, height, at.Y * Area.Y / 2);
    }

    private float Share(int number, float step) => ((number + Seed * 7 + 1) * step + 0.5f) % 1;

    private Vector2 InOval(int number)
    {
        var (x, y) = MathF.SinCos((number + Seed) * 2.39996f);
        return new Vector2(x, y) * MathF.Sqrt((number + 0.5f) / Count);
    }
}
