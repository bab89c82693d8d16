/*
 * Draws a fan of strokes over the head, each of two rods that meet at their thickest point.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Dark strokes from the brow over the head, as tigers and ocelots have them.</summary>
public sealed record Strokes : Trait
{
    public int Count { get; init; } = 3;
    public float Width { get; init; } = 0.12f;
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        model.On("head");
        for (var i = 0; i < Count; i++)
        {
            // Centres the fan: three strokes start at -17, 0 and 17 degrees, and the last one
            // spreads to 23.8 and 40.8 on its way up.
            var turn = (i - (Count - 1) / 2f) * 17;
            var (low, middle, high) = (On(turn, 34), On(turn * 1.4f, 54), On(turn * 2.4f, 74));
            model.Add(Stroke(low, middle, 0.5f, 1), Stroke(middle, high, 1, 0.4f));
        }

        // Searches the clay that the model has so far, so the head must be shaped first.
        Vector3 On(float turn, float lift) => Features.OnSkin(model, at.Head, turn, lift);

        Solid Stroke(Vector3 from, Vector3 to, float thick, float thin) =>
            Lathe.Rod(Paint ?? at.Animal.Dark, from, to, at.HeadRadius * Width * thick / 2, at.HeadRadius * Width * thin / 2, 5);
    }
}
