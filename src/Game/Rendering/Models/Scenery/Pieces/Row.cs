using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces in a row about the middle.</summary>
public sealed record Row : Repeated
{
    /// <summary>From one to the next.</summary>
    public Vector3 Step { get; init; }

    protected override Matrix4x4 Place(int number) => Matrix4x4.CreateTranslation(Step * (number - (Count - 1) / 2f));
}
