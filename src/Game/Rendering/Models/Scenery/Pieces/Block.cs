/*
 * Hands its size and bevel to a single Box; AddTo has already set scale, turn and place on the
 * bench it gets.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A box with rounded edges: width, height, depth.</summary>
public sealed record Block : Piece
{
    public Paint Paint { get; init; }
    public Vector3 Size { get; init; }
    public float Bevel { get; init; } = 0.02f;

    internal override void Shape(Workbench bench) => bench.Add(new Box(Paint, Size.X, Size.Y, Size.Z, Bevel));
}
