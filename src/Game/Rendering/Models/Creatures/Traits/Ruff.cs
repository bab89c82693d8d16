/*
 * Hangs two tapering locks of hair from each side of the head, all on the head bone.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Long hair that hangs from the cheeks.</summary>
public sealed record Ruff : Trait
{
    public float Size { get; init; } = 0.5f;
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        var paint = Paint ?? at.Animal.Light;
        model.On("head");
        foreach (var (_, x) in ClayModel.Sides)
        foreach (var (drop, length) in new[] { (-0.25f, 0.75f), (-0.55f, 1f) })
        {
            var root = at.Head + new Vector3(x * 0.68f, drop, 0.2f) * at.HeadRadius;
            // The direction is normalized, so Size and length alone set the reach: by default
            // 0.375 head radii for the upper lock and 0.5 for the lower.
            var tip = root + Vector3.Normalize(new Vector3(x, drop * 1.5f, -0.15f)) * at.HeadRadius * Size * length;
            model.Limb(root, tip, at.HeadRadius * 0.32f, at.HeadRadius * 0.1f, paint, at.HeadRadius * 0.12f);
        }
    }
}
