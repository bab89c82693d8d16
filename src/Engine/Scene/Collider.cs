using System.Numerics;

namespace Halvorn.Engine.Scene;

/// <summary>A shape that rays hit. It moves with its object and counts on the object's layer.</summary>
public abstract class Collider : Component
{
    private Matrix4x4 toLocal;
    private int version = -1;
    private bool flat;

    /// <summary>The middle of a ball around it in the world, and its radius. Most rays pass that by, which is quickly found out.</summary>
    private Vector4 ball;

    /// <summary>The box that holds it, in the space of the object; none if it has no end.</summary>
    protected abstract Bounds? Extent { get; }

    /// <summary>How far along a ray it is hit; none if the ray misses it.</summary>
    public float? Hit(Ray ray)
    {
        if (version != Transform.Version) Follow();
        if (flat || Vector3.Cross(ball.AsVector3() - ray.Origin, ray.Direction).LengthSquared() > ball.W * ball.W) return null;
        // The direction keeps its new length, so that distances along the ray stay those of the world.
        return HitLocal(new Ray(Vector3.Transform(ray.Origin, toLocal), Vector3.TransformNormal(ray.Direction, toLocal)));
    }

    /// <summary>The same for what is seen of it, if its shape is more than that. Only who is hit is asked.</summary>
    protected internal virtual float? HitSeen(Ray ray) => Hit(ray);

    /// <summary>It is so thin or small that a hit of its shape is enough where only the ground is seen.</summary>
    protected internal virtual bool IsSlight => false;

    /// <param name="ray">In the space of the object.</param>
    protected abstract float? HitLocal(Ray ray);

    /// <summary>Its extent has changed.</summary>
    protected void Reshape() => version = -1;

    protected internal override void OnEnable() => World.System<Colliders>().Add(this);
    protected internal override void OnDisable() => World.System<Colliders>().Remove(this);

    private void Follow()
    {
        var place = Transform.ToWorld;
        version = Transform.Version;
        // A thing of no size in some direction can't be hit.
        flat = !Matrix4x4.Invert(place, out toLocal);
        ball = Extent?.Placed(place) is { } around ? new(around.Middle, around.Size.Length() / 2) : new(0, 0, 0, float.PositiveInfinity);
    }
}
