using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery.Pieces;

/// <summary>Pieces that are there many times, each time a little different if wanted.</summary>
public abstract record Repeated : Group
{
    public int Count { get; init; } = 1;

    /// <summary>The colours that "each" stands for, one after another.</summary>
    public IReadOnlyList<Paint> Each { get; init; } = [];

    /// <summary>By which share sizes and shades differ.</summary>
    public float Uneven { get; init; }

    /// <summary>Degrees by which each one is turned further than the one before.</summary>
    public float Twist { get; init; }

    internal override void Shape(Workbench bench)
    {
        for (var i = 0; i < Count; i++)
        {
            var size = Matrix4x4.CreateScale(1 + Uneven * Luck(i + 5));
            base.Shape(bench.At(size * Turned(Twist * i) * Place(i))
                .Shaded(1 + Uneven * 0.5f * Luck(i), Each.Count > 0 ? Each[i % Each.Count] : null));
        }
    }

    /// <summary>Where each of them is.</summary>
    protected abstract Matrix4x4 Place(int number);

    /// <summary>From -1 to 1, the same each time.</summary>
    protected static float Luck(int number) => 2 * (number * 0.754877666f % 1) - 1;
}
