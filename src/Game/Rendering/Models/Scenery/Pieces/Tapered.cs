using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>A rectangle that narrows as it rises: plinths, tents, steps. Each point of its outline says how far inward and how high.</summary>
public sealed record Tapered : Piece
{
    public Paint Paint { get; init; }

    /// <summary>Width and depth.</summary>
    public Vector2 Size { get; init; }

    public Vector2[] Outline { get; init; } = [];

    /// <summary>Only its depth narrows.</summary>
    public bool Gabled { get; init; }

    internal override void Shape(Workbench bench) => bench.Add(new Hip(Paint, Size.X, Size.Y, Outline) { Gabled = Gabled });
}
