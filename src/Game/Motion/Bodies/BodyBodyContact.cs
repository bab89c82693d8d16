/*
 * Lets two bodies push, brake, bounce off and displace each other. Overlapping shells give
 * continuous forces, CCD finds when the cores will meet, Collide then exchanges impulses, and
 * ResolveIntersection parts cores that already overlap. Everything is applied through the
 * ApplyExternal methods, so a body that ignores external influence stays unaffected while the
 * other still reacts. Contacts are pooled on the first body, by Create and OnRemoved.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Two bodies that touch.</summary>
public sealed class BodyBodyContact : Contact
{
    /// <summary>Where the other counts as lying when both have the same centre.</summary>
    private static readonly Vector2D Aside = new(0.1f, 0.1f);

    private BodyBodyContact(Body first, Body second) : base(first) => OtherBody = second;

    public static BodyBodyContact Create(Body first, Body second)
    {
        // Spares on this stack already have the first body as their Body, so only the other one is
        // replaced.
        if (first.SpareBodyContacts.TryPop(out var contact)) contact.OtherBody = second;
        else contact = new(first, second);
        contact.Begin();
        return contact;
    }

    public static bool OverlapXY(Body a, Body b) => a.Overlaps(b.Center, b.OuterRadius);
    public static bool InContact(Body a, Body b) => OverlapXY(a, b);

    public Body OtherBody { get; private set; }
    public override Collidable Other => OtherBody;

    /// <summary>Negative while they close in.</summary>
    public float Velocity => (Body.Velocity - OtherBody.Velocity).Dot(Away.Normalized());

    public override float Depth => Shells - Body.Center.Distance(OtherBody.Center);
    /// <summary>
    /// Two bodies with radii 0.2 and 0.5, at a distance of 0.7, give (1 - 0.7) / (1 - 0.4) = 0.5.
    /// The outer radii must exceed the inner ones in sum, or this divides by zero.
    /// </summary>
    public override float NormalizedDepth => Depth / (Shells - Cores);

    public override LineSegment2D Penetration
    {
        get
        {
            var towards = ToOther(Body).Normalized();
            // Equal centres have no direction and normalize to NaN. Aside has the opposite sign to
            // the fallback in Away, so forces and collisions part the pair the same way.
            if (float.IsNaN(towards.X)) towards = Aside;
            return new(OtherBody.Center - towards * OtherBody.OuterRadius, Body.Center + towards * Body.OuterRadius);
        }
    }

    private float Shells => Body.OuterRadius + OtherBody.OuterRadius;
    private float Cores => Body.InnerRadius + OtherBody.InnerRadius;
    /// <summary>
    /// Masses 1 and 3 give 0.75; the lighter body dominates.
    /// </summary>
    private float ReducedMass => 1 / (1 / Body.Mass + 1 / OtherBody.Mass);

    /// <summary>From the other to the body; never zero.</summary>
    private Vector2D Away => ToOther(OtherBody) is { LengthSquared: > 0 } away ? away : -Aside;

    /// <summary>
    /// Any body other than Body is taken to be OtherBody.
    /// </summary>
    public override Vector2D ToOther(Body body) => body == Body ? OtherBody.Center - Body.Center : Body.Center - OtherBody.Center;

    public override void ApplyPenaltyForces()
    {
        var depth = CgMath.Saturate(NormalizedDepth);
        if (depth <= Slack) return;

        var penetration = Penetration;
        Vector2D normal = -penetration.Direction, point = penetration.Sample(0.5f);
        // How the other moves as seen from the body, so the pull drags each along with its
        // neighbour and evens out their speeds.
        var slip = OtherBody.GetVelocityAt(point) - Body.GetVelocityAt(point);
        var mass = ReducedMass;
        // Each body is pushed by its own repulsion and pull, so the two forces mirror each other
        // only if these agree.
        Body.ApplyExternalForce(point, normal * Body.GetRepulsion(depth) * mass + slip * Body.GetPull(depth) * mass);
        OtherBody.ApplyExternalForce(point, -normal * OtherBody.GetRepulsion(depth) * mass - slip * OtherBody.GetPull(depth) * mass);
    }

    public override bool CCD()
    {
        // The bodies may have been moved to different moments of the step. The later one counts,
        // and CenterNow carries the one that lags forward to it.
        var now = MathF.Max(Body.DeltaTime, OtherBody.DeltaTime);
        if (CollidesAtStart(now)) return true;

        var velocity = Body.Velocity - OtherBody.Velocity;
        if (velocity.IsAlmostZero) return false;

        // The earlier of the two moments at which the centres are as far apart as the cores are thick.
        var offset = CenterNow(Body) - CenterNow(OtherBody);
        var c = MathF.Max(0, offset.LengthSquared - Cores * Cores);
        var b = offset.Dot(velocity) / velocity.LengthSquared;
        // An offset of (3, 0), a velocity of (-2, 0) and cores of 1 give c = 8 and b = -1.5, so
        // the wait is 1.5 - 0.5 = 1. Centres that pass too far apart give NaN, and bodies moving
        // apart a negative wait.
        var wait = -b - MathF.Sqrt(b * b - c / velocity.LengthSquared);
        return CollidesAfter(wait, now, MathF.Min(Body.PendingTime, OtherBody.PendingTime));

        Vector2D CenterNow(Body body) => body.Center + body.Velocity * (now - body.DeltaTime);
    }

    public override void Collide()
    {
        Vector2D away = Away, tangent = away.OrthogonalizedClockwise();
        // The points of the two cores that face each other; spin counts in the velocity there.
        Vector2D mine = Body.Center - away.Sized(Body.InnerRadius), theirs = OtherBody.Center + away.Sized(OtherBody.InnerRadius);
        var velocity = Body.GetVelocityAt(mine) - OtherBody.GetVelocityAt(theirs);
        if (velocity.Dot(away) >= 0) return;

        // Dividing by the squared length makes up for away not being a unit vector. Two masses of
        // 2 closing head-on at 3, with restitution 1, get an impulse of 6: each changes by 3 and
        // they part at 3.
        var bounce = ReducedMass * velocity.Dot(away) * -(Body.Restitution * OtherBody.Restitution + 1) / away.LengthSquared;
        var friction = ReducedMass * OtherBody.Friction * -Body.Friction * velocity.Dot(tangent) / tangent.LengthSquared;
        var impulse = bounce * away + friction * tangent;
        Body.ApplyExternalLinearImpulse(mine, impulse);
        OtherBody.ApplyExternalLinearImpulse(theirs, -impulse);
    }

    public override bool IsIntersecting() =>
        Body.InnerRadius > 0 && OtherBody.InnerRadius > 0 && Body.Center.DistanceSquared(OtherBody.Center) < Cores * Cores;

    /// <summary>The lighter one gives way more.</summary>
    public override void ResolveIntersection()
    {
        var away = Away;
        float overlap = Cores - Body.Center.Distance(OtherBody.Center), mass = Body.Mass + OtherBody.Mass;
        // The shares add up to the whole overlap: for masses 1 and 3 the lighter moves three
        // quarters of it. Epsilon is added to both, so that they end just apart.
        Body.ApplyExternalDisplacement(away.Sized(OtherBody.Mass / mass * overlap + Epsilon));
        OtherBody.ApplyExternalDisplacement(-away.Sized(Body.Mass / mass * overlap + Epsilon));
    }

    protected override bool IsValid() => InContact(Body, OtherBody);
    /// <summary>
    /// Back to the stack of the first body, where Create looks for it.
    /// </summary>
    protected override void OnRemoved() => Body.SpareBodyContacts.Push(this);
}
