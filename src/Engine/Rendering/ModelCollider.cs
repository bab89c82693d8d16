using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering;

/// <summary>A box around the models of its object and below. What is seen of them takes the pointer; the air lets it through.</summary>
public sealed class ModelCollider : BoxCollider
{
    /// <summary>What is narrower than this in two directions is hard to hit: a lantern, a bench, a rabbit.</summary>
    private const float Narrow = 1.2f;

    protected internal override bool IsSlight
    {
        get
        {
            var size = Box.Size;
            return MathF.Max(MathF.Min(size.X, size.Y), MathF.Min(MathF.Max(size.X, size.Y), size.Z)) < Narrow;
        }
    }

    protected internal override float? HitSeen(Ray ray)
    {
        float? nearest = null;
        foreach (var model in Object.FindAllBelow<ModelRenderer>())
            if (model.Hit(ray) is { } distance && !(distance >= nearest)) nearest = distance;
        return nearest;
    }
}
