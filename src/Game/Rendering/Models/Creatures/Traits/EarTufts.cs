/*
 * Adds one leaf of hair to each ear of a four-legged animal, pointing away from the head's middle.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Pencils of hair at the tips of the ears.</summary>
public sealed record EarTufts : Trait
{
    public float Length { get; init; } = 0.09f;
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        if (at.Animal is not FourLegged animal) return;
        foreach (var (side, x) in ClayModel.Sides)
        {
            var tip = animal.EarTip(x);
            var way = Vector3.Normalize(tip - at.Head);
            // The leaf starts inside the ear, 0.9 of Length before its tip, so a Length of 0.09
            // gives about 0.17 in all.
            model.On("ear" + side).Add(Features.Leaf(
                Paint ?? at.Animal.Dark, tip - way * Length * 0.9f, tip + way * Length, Length * 0.5f, Vector3.UnitZ, 0.8f));
        }
    }
}
