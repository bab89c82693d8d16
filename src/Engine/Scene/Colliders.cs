namespace Halvorn.Engine.Scene;

/// <summary>All shapes of the world that rays hit.</summary>
public sealed class Colliders
{
    private readonly List<Collider> all = [];

    /// <summary>The nearest thing along a ray, on any of the layers.</summary>
    public Hit? Cast(Ray ray, int layers = Layers.Everything)
    {
        SceneObject? nearest = null;
        var reach = float.PositiveInfinity;
        foreach (var collider in all)
        {
            // Of two that are equally far, the older one.
            if ((1 << collider.Object.Layer & layers) == 0 || collider.Hit(ray) is not { } distance || distance >= reach) continue;
            (nearest, reach) = (collider.Object, distance);
        }
        return nearest is null ? null : new Hit(nearest, ray.At(reach), reach);
    }

    internal void Add(Collider collider) => all.Add(collider);
    internal void Remove(Collider collider) => all.Remove(collider);
}
