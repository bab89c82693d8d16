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
            var turn = (i - (Count - 1) / 2f) * 17;
            var (low, high) = (On(turn, 36), On(turn * 2, 72));
            model.Add(Features.Leaf(Paint ?? at.Animal.Dark, low, high, at.HeadRadius * Width * 1.6f, (low + high) / 2 - at.Head, 0.4f, true, 6));
        }

        // The stroke is straight and the head is round: its ends stand out a little, or its middle would sink in.
        Vector3 On(float turn, float lift) => Features.OnSkin(model, at.Head, turn, lift) + Features.OnBall(default, at.HeadRadius * 0.035f, turn, lift);
    }
}
