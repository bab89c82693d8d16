using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A ring of a round bar that looks at the player: tyres, rims, pretzels.</summary>
public sealed record Hoop : Piece
{
    public Paint Paint { get; init; }
    public float Radius { get; init; }
    public float Thickness { get; init; }

    /// <summary>Pieces that it is bent from.</summary>
    public int? Pieces { get; init; }

    internal override void Shape(Workbench bench)
    {
        var pieces = Pieces ?? SidesFor(Radius) + 4;
        var line = Enumerable.Range(0, pieces).Select(i => MathF.SinCos(i * MathF.Tau / pieces)).Select(at => new Vector3(at.Sin, at.Cos, 0) * Radius);
        bench.Add(new Tube(Paint, Thickness, [.. line]) { Closed = true, Sides = SidesFor(Thickness * 1.5f) });
    }
}
