/*
 * Lets rays hit the endless plane at local height zero, from either side.
 */
namespace Halvorn.Engine.Scene;

/// <summary>The ground through its object, without end.</summary>
public sealed class PlaneCollider : Collider
{
    protected override Bounds? Extent => null;

    protected override float? HitLocal(Ray ray)
    {
        // A level ray divides by zero and misses.
        var distance = -ray.Origin.Y / ray.Direction.Y;
        return float.IsFinite(distance) && distance >= 0 ? distance : null;
    }
}
