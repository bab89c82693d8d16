/*
 * Grows a mirrored pair of antlers on the head bone, each a beam of two rods with three tines.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Branching antlers.</summary>
public sealed record Antlers : Trait
{
    public float Length { get; init; } = 0.34f;
    public float Girth { get; init; } = 0.022f;
    public Paint Paint { get; init; } = 0xC9A67C;

    public override void Add(ClayModel model, Anatomy at)
    {
        model.On("head");
        foreach (var (_, x) in ClayModel.Sides)
        {
            // At 0.92 of the head's radius the root lies just under the skin, so no gap shows.
            var root = at.Head + new Vector3(x * 0.35f, 0.85f, 0) * at.HeadRadius;
            var (bend, tip) = (root + new Vector3(x * 0.45f, 0.42f, -0.18f) * Length, root + new Vector3(x * 0.62f, 1, -0.1f) * Length);
            model.Add(
                Lathe.Rod(Paint, root, bend, Girth, Girth * 0.9f, 6), Lathe.Rod(Paint, bend, tip, Girth * 0.9f, Girth * 0.4f, 6),
                Tine(Vector3.Lerp(root, bend, 0.45f), new(x * 0.05f, 0.3f, 0.3f)), Tine(bend, new(x * 0.42f, 0.26f, -0.05f)),
                Tine(Vector3.Lerp(bend, tip, 0.5f), new(-x * 0.14f, 0.34f, 0.12f)));
        }

        // Directions are shares of Length, so longer antlers keep their form, while the thickness
        // follows Girth alone.
        Solid Tine(Vector3 from, Vector3 way) => Lathe.Rod(Paint, from, from + way * Length, Girth * 0.8f, Girth * 0.35f, 5);
    }
}
