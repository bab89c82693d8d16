using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A round bar through points, bent softly between them: poles, ropes, handles, arches. With two points it is a rod.</summary>
public sealed record Pipe : Piece
{
    public Paint Paint { get; init; }

    /// <summary>Paint of every second piece.</summary>
    public Paint? Stripe { get; init; }

    public Vector3[] Line { get; init; } = [];
    public float Radius { get; init; }

    /// <summary>The radius at the last point.</summary>
    public float? End { get; init; }

    /// <summary>Pieces from one point to the next.</summary>
    public int Pieces { get; init; } = 4;

    public int? Sides { get; init; }

    internal override void Shape(Workbench bench)
    {
        var curve = new Curve(Line);
        var points = Line.Length > 2 ? Enumerable.Range(0, curve.Bends * Pieces + 1).Select(i => curve.At((float)i / Pieces)) : Line;
        bench.Add(new Tube(Paint, Radius, [.. points])
        {
            EndRadius = End ?? Radius, Stripe = Stripe, Sides = Sides ?? SidesFor(Radius * 1.5f),
        });
    }
}
