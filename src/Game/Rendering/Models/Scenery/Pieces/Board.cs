using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>An outline cut from a board that looks at the player. All of it has to be seen from its middle.</summary>
public sealed record Board : Piece
{
    public Paint Paint { get; init; }
    public Vector2[] Outline { get; init; } = [];
    public float Thickness { get; init; } = 0.05f;

    internal override void Shape(Workbench bench) => bench.Add(new Slab(Paint, Thickness, Outline));
}
