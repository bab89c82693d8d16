using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A flat leaf from its stalk to its tip: leaves, petals, feathers, fins.</summary>
public sealed record Foil : Piece
{
    public Paint Paint { get; init; }
    public Vector3 From { get; init; }
    public Vector3 To { get; init; }
    public float Width { get; init; }

    /// <summary>The direction in which it is thin.</summary>
    public Vector3 Facing { get; init; } = Vector3.UnitY;

    /// <summary>As a share of its width.</summary>
    public float Thickness { get; init; } = 0.22f;

    /// <summary>With a blunt tip.</summary>
    public bool Round { get; init; }

    public int Sides { get; init; } = 5;

    internal override void Shape(Workbench bench) => bench.Add(Features.Leaf(Paint, From, To, Width, Facing, Thickness, Round, Sides));
}
