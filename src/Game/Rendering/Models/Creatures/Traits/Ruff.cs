using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>Long hair at the cheeks.</summary>
public sealed record Ruff : Trait
{
    public float Size { get; init; } = 0.5f;
    public Paint? Paint { get; init; }

    public override void Add(ClayModel model, Anatomy at)
    {
        model.On("head");
        foreach (var (_, x) in ClayModel.Sides)
        foreach (var (drop, length) in new[] { (-0.12f, 0.8f), (-0.42f, 1f), (-0.68f, 0.8f) })
        {
            var root = at.Head + new Vector3(x * 0.66f, drop, 0.15f) * at.HeadRadius;
            var way = Vector3.Normalize(new Vector3(x, drop * 0.9f, -0.25f)) * at.HeadRadius * (0.3f + Size * length);
            model.Add(Features.Leaf(Paint ?? at.Animal.Light, root, root + way, at.HeadRadius * Size * 0.75f, new(0, 0.2f, 1), 0.55f, false, 5));
        }
    }
}
