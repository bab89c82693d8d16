using System.Numerics;

namespace Halvorn.Engine.Scene;

/// <summary>A shape that rays hit. It moves with its object and counts on the object's layer.</summary>
public abstract class Collider : Component
{
    private Matrix4x4 toLocal;
    private int version = -1;

    /// <summary>How far along a ray it is hit; none if the ray misses it.</summary>
    public float? Hit(Ray ray)
    {
        var place = Transform.ToWorld;
        if (version != Transform.Version)
        {
            version = Transform.Version;
            // A thing of no size in some direction can't be hit.
            if (!Matrix4x4.Invert(place, out toLocal)) toLocal = default;
        }
        if (toLocal == default) return null;
        // The direction keeps its new length, so that distances along the ray stay those of the world.
        return HitLocal(new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal)));
    }

    /// <param name="ray">In the space of the object.</param>
    protected abstract float? HitLocal(Ray ray);

    protected internal override void OnEnable() => World.System<Colliders>().Add(this);
    protected internal override void OnDisable() => World.System<Colliders>().Remove(this);
}
