using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A soft disc that moves, pushes and is pushed: an animal as the simulation sees it.</summary>
public class Body(BodyDesc desc, Vector2D pos, float rotation) : Collidable(desc), ISoftCircle, IPositionDirectionProvider
{
    public const float EXTERNAL_FORCE_TO_IMPULSE = 1f / 30;

    public new BodyDesc Description { get; private set; } = desc;

    public Vector2D Center { get; set; } = pos;

    /// <summary>By how much <see cref="Vector2D.Up"/> is turned to give its direction; never wrapped.</summary>
    public float RotationRadian { get; set; } = rotation;

    public Vector2D Velocity { get; set; }
    public float AngularVelocity { get; set; }
    public Vector2D Force { get; set; }
    public float Torque { get; set; }

    /// <summary>Nothing from outside moves it, as while the animal eats or plays.</summary>
    public bool IgnoreExternal { get; set; }

    /// <summary>All pushes from outside since its owner last took them.</summary>
    public Vector2D ExternalImpulseAccu { get; set; }

    /// <summary>How much of the current step is still to be moved.</summary>
    public float PendingTime { get; private set; }

    /// <summary>How much of the current step has been moved.</summary>
    public float DeltaTime { get; private set; }

    public Vector2D Position => Center;
    public Vector2D Direction => Vector2D.Up.RotatedRadian(RotationRadian);
    public float InnerRadius => Description.InnerRadius;
    public float OuterRadius => Description.OuterRadius;
    public float Mass => Description.Mass;
    public float AngularMass => Description.AngularMass;

    // Its contacts that have ended, to serve for the next ones: animals brush past things all day.
    internal Stack<BodyBodyContact> SpareBodyContacts { get; } = [];
    internal Stack<BodyBarricadeContact> SpareBarricadeContacts { get; } = [];

    /// <param name="newDescription">A <see cref="BodyDesc"/>.</param>
    public override void ChangeDescription(CollidableDesc newDescription, bool keepFlags)
    {
        Description = (BodyDesc)newDescription;
        base.ChangeDescription(newDescription, keepFlags);
    }

    public void Reposition(Vector2D pos, float angleRadian) => (Center, RotationRadian) = (pos, angleRadian);
    public void Reposition(Vector2D pos, Vector2D dir) => Reposition(pos, Angle.ConeAngleRadian(dir.SafeNormalized(), Vector2D.Up));

    /// <summary>A positive torque lowers the angular velocity.</summary>
    public void ApplyTorque(float torque) => Torque += torque;

    public void ApplyAngularImpulse(float impulse) => AngularVelocity += impulse / AngularMass;

    public void ApplyForce(Vector2D posWorld, Vector2D force)
    {
        ApplyTorque(force.Cross(posWorld - Center));
        Force += force;
    }

    public void ApplyLinearImpulse(Vector2D posWorld, Vector2D impulse)
    {
        ApplyAngularImpulse((posWorld - Center).Cross(impulse));
        Velocity += impulse / Mass;
    }

    public void ApplyExternalForce(Vector2D posWorld, Vector2D force)
    {
        if (IgnoreExternal) return;
        ApplyForce(posWorld, force);
        ExternalImpulseAccu += force * EXTERNAL_FORCE_TO_IMPULSE;
    }

    public void ApplyExternalLinearImpulse(Vector2D posWorld, Vector2D impulse)
    {
        if (IgnoreExternal) return;
        ApplyLinearImpulse(posWorld, impulse);
        ExternalImpulseAccu += impulse;
    }

    public void ApplyExternalDisplacement(Vector2D disp)
    {
        if (!IgnoreExternal) Center += disp;
    }

    /// <param name="rContact">A point of the world.</param>
    public Vector2D GetVelocityAt(Vector2D rContact) => Velocity + AngularVelocity * (rContact - Center).OrthogonalizedClockwise();

    /// <summary>By how much it slows down in a second, whatever its mass.</summary>
    public float GetLinearDrag(float dt) =>
        Drag(Velocity.Length, dt, Description.ConstMotionDrag, Description.LinearMotionDrag, Description.QuadMotionDrag);

    public float GetAngularDrag(float dt) =>
        Drag(MathF.Abs(AngularVelocity), dt, Description.ConstRotationDrag, Description.LinearRotationDrag, Description.QuadRotationDrag);

    public override void ClearForces() => (Force, Torque) = (Vector2D.Zero, 0);

    public override void StartTimeStep(float step)
    {
        Velocity += Force / Mass * step;
        AngularVelocity -= Torque / Mass * step;
        (PendingTime, DeltaTime) = (step, 0);
    }

    public override void SubStep(float targetTime)
    {
        var dt = targetTime - DeltaTime;
        Move(dt);
        (PendingTime, DeltaTime) = (PendingTime - dt, DeltaTime + dt);
    }

    public override void FinishTimeStep()
    {
        Move(PendingTime);
        (PendingTime, DeltaTime) = (0, 0);
    }

    public override Vector2D Snapped(Vector2D pos) => CgMath.Towards(Center, pos, OuterRadius);
    public override bool Overlaps(Vector2D pos) => Overlaps(pos, 0);
    public override bool Overlaps(Rectangle2D aabb) => aabb.Overlaps(Center, OuterRadius);
    public override bool Overlaps(Vector2D position, float radius) => IsWithin(Center.DistanceSquared(position), OuterRadius + radius);
    public override bool Overlaps(LineSegment2D ray, float radius) => IsWithin(ray.DistanceSquared(Center), OuterRadius + radius);
    public override Rectangle2D CalculateAABB(float margin) => Rectangle2D.FromCenterRadius(Center, OuterRadius + margin);

    private void Move(float dt)
    {
        Center += Velocity * dt;
        RotationRadian += dt * AngularVelocity;
    }

    /// <summary>The mean of the drag at the start and at the end of the step.</summary>
    private static float Drag(float speed, float dt, float constant, float linear, float quadratic)
    {
        var atStart = MathF.Min(speed / dt, At(speed));
        return (atStart + At(MathF.Max(0, speed - atStart * dt))) / 2;

        float At(float s) => constant + linear * s + quadratic * s * s;
    }
}
