using System.Numerics;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces that are there once more on the other side, as in a mirror.</summary>
public sealed record Pair : Group
{
    internal override void Shape(Workbench bench)
    {
        base.Shape(bench);
        base.Shape(bench.At(Matrix4x4.CreateScale(-1, 1, 1)));
    }
}
