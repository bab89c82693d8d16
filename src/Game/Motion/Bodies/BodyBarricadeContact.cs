/*
 * Keeps a body out of a barricade in two ways: overlapping shells push and brake it with forces,
 * while meeting cores reflect its velocity or shift it clear. Only the body is acted on, through
 * its ApplyExternal methods, so one that ignores external influence is left as it is. Contacts are
 * pooled per body: Create takes a spare one and OnRemoved gives it back, so a removed contact may
 * soon stand for another barricade.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A body that touches a barricade.</summary>
public sealed class BodyBarricadeContact : Contact
{
    private BodyBarricadeContact(Body body, Barricade barricade) : base(body) => Barricade = barricade;

    public static BodyBarricadeContact Create(Body body, Barricade barricade)
    {
        // Spares come from this body's own stack, so only the barricade has to be replaced.
        if (body.SpareBarricadeContacts.TryPop(out var contact)) contact.Barricade = barricade;
        else contact = new(body, barricade);
        contact.Begin();
        return contact;
    }

    public static bool InContact(Body a, Barricade b) => b.Overlaps(a.Center, a.OuterRadius);

    public Barricade Barricade { get; private set; }
    public override Collidable Other => Barricade;

    public override float Depth => 0;
    /// <summary>
    /// 0 where the shells meet, 1 where the cores do, and more beyond that. With shells of 1.1 and
    /// cores of 0.5 in sum, a distance of 0.8 gives 0.3 / 0.6 = 0.5.
    /// </summary>
    public override float NormalizedDepth => (Shells - Towards.Length) / (Shells - Cores);

    /// <summary>
    /// While the shells overlap it points from the body towards the barricade, so its negated
    /// direction is the way out.
    /// </summary>
    public override LineSegment2D Penetration
    {
        get
        {
            var nearest = Barricade.Line.Snapped(Body.Center);
            var towards = (nearest - Body.Center).SafeNormalized();
            return new(nearest - towards * Barricade.OuterRadius, Body.Center + towards * Body.OuterRadius);
        }
    }

    private float Shells => Body.OuterRadius + Barricade.OuterRadius;
    private float Cores => Body.InnerRadius + Barricade.InnerRadius;
    private Vector2D Towards => ToOther(Body);

    public override Vector2D ToOther(Body body) => Barricade.Line.SnapDelta(body.Center);

    public override void ApplyPenaltyForces()
    {
        var depth = CgMath.Saturate(NormalizedDepth);
        if (depth <= Slack) return;

        var penetration = Penetration;
        var point = penetration.Sample(0.5f);
        // The factors of both sides multiply: at depth 0.5 a fence contributes 100 * 0.5² = 25.
        // The mass cancels out when the step divides the force by it.
        var repulsion = -penetration.Direction * Body.GetRepulsion(depth) * Barricade.GetRepulsion(depth) * Body.Mass;
        var pull = -Body.GetVelocityAt(point) * Body.GetPull(depth) * Barricade.GetPull(depth) * Body.Mass;
        Body.ApplyExternalForce(point, repulsion + pull);
    }

    /// <summary>A body that moves away gets a time as well; its collision then changes nothing.</summary>
    public override bool CCD()
    {
        if (Barricade.InnerRadius <= 0) return false;
        if (CollidesAtStart(Body.DeltaTime)) return true;
        if (Body.Velocity.IsAlmostZero) return false;

        var towards = Towards;
        // The gap between the cores over the speed along the shortest way: a distance of 1.5,
        // cores of 0.5 and a speed of 2 give 0.5 seconds.
        return CollidesAfter((towards.Length - Cores) / Body.Velocity.ProjectedOn(towards).Length, Body.DeltaTime, Body.PendingTime);
    }

    public override void Collide()
    {
        var penetration = Penetration;
        var normal = -penetration.Direction;
        // Written as a negation so that NaN also leaves here, not only a body that is already
        // moving away.
        if (!(Body.Velocity.Dot(normal) < 0)) return;

        var bounced = Body.Velocity.Reflected(normal, Body.Restitution * Barricade.Restitution);
        Body.ApplyExternalLinearImpulse(penetration.Sample(0.5f), (bounced - Body.Velocity) * Body.Mass);
    }

    public override bool IsIntersecting() => Body.InnerRadius > 0 && Barricade.InnerRadius > 0 && Towards.LengthSquared < Cores * Cores;

    public override void ResolveIntersection()
    {
        var towards = Towards;
        // The barricade stays put, so the body makes up the whole overlap; Epsilon takes it just
        // past the point of touching.
        Body.ApplyExternalDisplacement(-towards.Sized(MathF.Max(0, Cores - towards.Length) + Epsilon));
    }

    protected override bool IsValid() => InContact(Body, Barricade);
    protected override void OnRemoved() => Body.SpareBarricadeContacts.Push(this);
}
