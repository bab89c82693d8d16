/*
 * Spreads Count humps evenly between hip and shoulder, each a tapering limb in the coat's paint
 * with a dark ball on top.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>The humps of a camel.</summary>
public sealed record Humps : Trait
{
    public int Count { get; init; } = 2;
    public float Size { get; init; } = 0.13f;

    public override void Add(ClayModel model, Anatomy at)
    {
        var coat = at.Animal.Coat;
        for (var i = 0; i < Count; i++)
        {
            var share = (i + 0.5f) / Count;
            // Two humps have shares 0.25 and 0.75, which the stretch moves apart to 0.175 and
            // 0.825 of the way.
            var root = Vector3.Lerp(at.Hip, at.Shoulder, share * 1.3f - 0.15f) + new Vector3(0, at.Girth * 0.8f, 0);
            model.On(share < 0.5f ? "body" : "chest")
                .Limb(root, root + new Vector3(0, Size * 0.8f, 0), Size, Size * 0.68f, coat, Size * 0.5f)
                .Ball(root + new Vector3(0, Size * 1.15f, -Size * 0.1f), Size * 0.6f, at.Animal.Dark, Size * 0.3f);
        }
    }
}
