using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A round board that looks at the player: signs, wheels, clocks.</summary>
public sealed record Disc : Piece
{
    public Paint Paint { get; init; }
    public float Radius { get; init; }
    public float Thickness { get; init; } = 0.05f;

    internal override void Shape(Workbench bench) => bench.Add(Slab.Disc(Paint, Radius, Thickness, SidesFor(Radius) + 2));
}
