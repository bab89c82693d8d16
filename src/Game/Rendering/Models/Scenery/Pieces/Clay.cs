using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A lump or limb of clay, which melts into those beside it.</summary>
public sealed record Clay : Piece
{
    public Paint Paint { get; init; }
    public Vector3 From { get; init; }

    /// <summary>Its other end; without it, it is a ball.</summary>
    public Vector3? To { get; init; }

    public float Radius { get; init; }

    /// <summary>The radius at its other end.</summary>
    public float? End { get; init; }

    /// <summary>Presses it flat: the direction in which it is pressed, as long as the share that is left.</summary>
    public Vector3 Thin { get; init; }

    internal override void Shape(Workbench bench) => bench.Press(From, To ?? From, Radius, End ?? Radius, Paint, thin: Thin);
}
