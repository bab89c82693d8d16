using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>An outline turned about the upright axis: radius and height of each point, from the bottom to the top.</summary>
public sealed record Turned : Piece
{
    public Paint Paint { get; init; }

    /// <summary>Paint of every second side.</summary>
    public Paint? Stripe { get; init; }

    public Vector2[] Outline { get; init; } = [];
    public int? Sides { get; init; }

    /// <summary>Flat sides with edges between them.</summary>
    public bool Faceted { get; init; }

    internal override void Shape(Workbench bench) => bench.Add(
        new Lathe(Paint, Sides ?? SidesFor(Outline.Max(point => point.X)), Outline) { Stripe = Stripe, Faceted = Faceted });
}
