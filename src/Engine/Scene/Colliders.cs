namespace Halvorn.Engine.Scene;

/// <summary>All shapes of the world that rays hit.</summary>
public sealed class Colliders
{
    private readonly List<Collider> all = [];

    /// <summary>
    /// The nearest thing that is seen along a ray, on any of the layers. Where that is only the ground, a slight thing before it counts that
    /// the ray has just missed.
    /// </summary>
    public Hit? Cast(Ray ray, int layers = Layers.Everything)
    {
        Collider? nearest = null, missed = null;
        var (reach, missedAt) = (float.PositiveInfinity, float.PositiveInfinity);
        foreach (var collider in all)
        {
            // Of two that are equally far, the older one.
            if (collider.Hit(ray) is not { } outside || outside >= reach || (1 << collider.Object.Layer & layers) == 0) continue;
            if (collider.HitSeen(ray) is { } distance)
            {
                if (distance < reach) (nearest, reach) = (collider, distance);
            }
            else if (outside < missedAt && collider.IsSlight) (missed, missedAt) = (collider, outside);
        }
        if (nearest is null or PlaneCollider && missedAt < reach) (nearest, reach) = (missed, missedAt);
        return nearest is null ? null : new Hit(nearest.Object, ray.At(reach), reach);
    }

    internal void Add(Collider collider) => all.Add(collider);
    internal void Remove(Collider collider) => all.Remove(collider);
}
