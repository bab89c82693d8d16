/*
 * Adds one lathe-made ball whose rings follow from its sides: radius 0.5 gives 13 + 1 = 14 sides
 * and 9 rings.
 */
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A ball about the place where it is.</summary>
public sealed record Ball : Piece
{
    public Paint Paint { get; init; }
    public float Radius { get; init; }
    public int? Sides { get; init; }

    internal override void Shape(Workbench bench)
    {
        var sides = Sides ?? SidesFor(Radius) + 1;
        bench.Add(Lathe.Ball(Paint, Radius, sides, Math.Max(sides * 2 / 3, 4)));
    }
}
