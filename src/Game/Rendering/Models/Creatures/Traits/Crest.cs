/*
 * Sets a mane along the nape and a shorter one over the head, with a forelock if wanted. They are
 * two rows on two bones, so each follows its own part when the neck bends.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>A row of tufts from the forehead down the neck.</summary>
public sealed record Crest : Trait
{
    public float Height { get; init; } = 0.075f;
    public int Tufts { get; init; } = 6;
    /// <summary>Hair that falls between the eyes.</summary>
    public float Forelock { get; init; }
    /// <summary>
    /// Without a colour the animal's dark one is taken.
    /// </summary>
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        var paint = Paint ?? at.Animal.Dark;
        var (head, size, nape) = (at.Head, at.HeadRadius, at.Nape);
        Features.Mane(model.On("neck"), paint, nape.From, nape.To, nape.Outward, Height, Tufts);
        Features.Mane(
            model.On("head"), paint, head + new Vector3(0, 0.98f, 0.2f) * size, head + new Vector3(0, 0.62f, -0.78f) * size,
            Vector3.Normalize(new(0, 1, -0.2f)), Height * 0.95f, 4);
        // Goes to the head bone, which the second mane has just selected, so it must stay after
        // it. Forelock scales the width only.
        if (Forelock > 0)
            model.Add(Features.Leaf(
                paint, head + new Vector3(0, 1.1f, 0) * size, head + new Vector3(0, 0.62f, 0.92f) * size, size * 0.75f * Forelock,
                new(0, 0.6f, 1), 0.35f, true, 6));
    }
}
