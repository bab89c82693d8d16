using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces in a ring. The first one stands nearest to the player; all look outward.</summary>
public sealed record Ring : Repeated
{
    public float Radius { get; init; }

    /// <summary>Degrees of the ring that they fill. A part of a ring has its middle in front.</summary>
    public float Arc { get; init; } = 360;

    /// <summary>They lean outward by this, in degrees.</summary>
    public float Lean { get; init; }

    protected override Matrix4x4 Place(int number) =>
        Turned(0, -Lean) * Matrix4x4.CreateTranslation(0, 0, -Radius)
        * Turned(Arc == 360 ? number * 360f / Count : Count > 1 ? (number / (Count - 1f) - 0.5f) * Arc : 0);
}
