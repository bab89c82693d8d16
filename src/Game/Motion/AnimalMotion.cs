using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Motion;

/// <summary>How an animal moves among others. Its template gives the values for a body of one cell.</summary>
public sealed class AnimalMotion : Component
{
    public float External2Walk { get; set; } = 10;
    public float AheadDistance { get; set; } = 3;
    public float StopDistance { get; set; } = 0.5f;
    public float InnerRadius { get; set; } = 1;
    public float OuterRadius { get; set; } = 1.5f;
    public float Mass { get; set; } = 1000;

    /// <summary>From 0 to 1: how much it likes to walk.</summary>
    public float MoveChance { get; set; } = 0.5f;

    /// <summary>Makes them those of a species, once.</summary>
    /// <param name="size">In cells.</param>
    public void FitTo(float size)
    {
        (AheadDistance, StopDistance) = (AheadDistance * size, StopDistance * size);
        (InnerRadius, OuterRadius, Mass) = (InnerRadius * size, OuterRadius * size, Mass * size * size * size);
    }
}
