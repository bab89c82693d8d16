/*
 * Hangs one leaf from the chin on the head bone, in the animal's dark colour unless Paint is set.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Hair below the chin.</summary>
public sealed record Beard : Trait
{
    public float Length { get; init; } = 0.12f;
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        // Set back from the snout by shares of the head's radius, so it fits heads of any size.
        var chin = at.Snout + new Vector3(0, -0.3f, -0.35f) * at.HeadRadius;
        model.On("head").Add(Features.Leaf(
            Paint ?? at.Animal.Dark, chin, chin + new Vector3(0, -1, 0.12f) * Length, Length * 0.6f, Vector3.UnitZ, 0.6f));
    }
}
