/*
 * Adds a trunk, two sail-like ears and, if wanted, tusks to a head, with sizes and places in head
 * radii so that they grow with it. The trunk is a chain of three bones below the head, and each
 * ear gets a bone of its own.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>What makes an elephant: the trunk on three bones, tusks, and ears like sails.</summary>
public sealed record Trunk : Trait
{
    public float Ears { get; init; } = 1;
    public float Tusks { get; init; } = 1;

    public override void Add(ClayModel model, Anatomy at)
    {
        var (head, size, coat) = (at.Head, at.HeadRadius, at.Animal.Coat);
        var root = head + new Vector3(0, -0.43f, 0.81f) * size;
        Vector3[] trunk =
        [
            root, root + new Vector3(0, -0.73f, 0.43f) * size, root + new Vector3(0, -1.4f, 0.6f) * size,
            root + new Vector3(0, -1.78f, 1.03f) * size,
        ];
        // Each bone hangs on the one before, so a bend carries on to the tip. Each limb starts as
        // thick as the last one ended, which keeps the joints smooth.
        model.Bone("trunk", "head", trunk[0], loose: 0.12f).Limb(trunk[0], trunk[1], 0.42f * size, 0.32f * size, coat)
            .Bone("trunkMiddle", "trunk", trunk[1], loose: 0.2f).Limb(trunk[1], trunk[2], 0.32f * size, 0.26f * size, coat)
            .Bone("trunkTip", "trunkMiddle", trunk[2], loose: 0.25f)
            .Limb(trunk[2], trunk[3], 0.26f * size, 0.22f * size, coat.Times(1.05f));
        foreach (var (side, x) in ClayModel.Sides)
        {
            var (top, tip) = (head + new Vector3(x * 0.65f, 0.6f, -0.27f) * size,
                head + new Vector3(x * (1 + Ears), -0.92f, -0.43f) * size);
            // Moves the pink lining forward: with Ears at 1 it reaches about 0.21 head radii,
            // against 0.17 for the sail that would otherwise hide it.
            var (facing, inside) = (new Vector3(x * 0.25f, 0.05f, 1), new Vector3(x * 0.03f, 0, 0.095f) * size);
            model.Bone("ear" + side, "head", top, loose: 0.16f)
                .Add(
                    Features.Leaf(coat, top, tip, 1.68f * size * Ears, facing, 0.2f, true, 16),
                    Features.Leaf(
                        Palette.Rose.Towards(coat, 0.4f), Vector3.Lerp(top, tip, 0.14f) + inside, Vector3.Lerp(top, tip, 0.9f) + inside,
                        1.24f * size * Ears, facing, 0.18f, true, 16));
            // The ear's bone is current here, so the tusks must choose the head again.
            if (Tusks > 0)
                model.On("head").Add(Lathe.Rod(
                    Palette.Snow.Shiny, head + new Vector3(x * 0.44f, -0.52f, 0.7f) * size,
                    head + new Vector3(x * 0.58f, -0.58f - 0.26f * Tusks, 0.85f + 0.62f * Tusks) * size, 0.12f * size, 0.06f * size));
        }
    }
}
