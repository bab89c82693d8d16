using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>The stock stages of a <see cref="SimulationPipeline"/>.</summary>
public static class SimOps
{
    public const float EPSILON = 0.0001f;

    [ThreadStatic] private static List<Contact>? pendingCollisions;

    private static List<Contact> PendingCollisions => pendingCollisions ??= [];

    public static void Prepare(ISimulationTarget target, float step)
    {
        foreach (var body in target.Bodies) body.ClearForces();
    }

    /// <summary>Slows the bodies down, but never turns one back.</summary>
    public static void ApplyDrag(ISimulationTarget target, float step)
    {
        foreach (var body in target.Bodies)
        {
            body.Velocity = CgMath.Towards(body.Velocity, Vector2D.Zero, body.GetLinearDrag(step) * step);
            body.AngularVelocity = CgMath.Towards(body.AngularVelocity, 0, body.GetAngularDrag(step) * step);
        }
    }

    public static void ApplyContactForces(ISimulationTarget target, float step) =>
        target.OperateOnContacts(static contact => contact.ApplyPenaltyForces());

    /// <summary>Moves the bodies through the step, and lets those in contact collide in the order in which they meet.</summary>
    public static void IntegrateContinious(ISimulationTarget target, float step)
    {
        foreach (var body in target.Bodies) body.StartTimeStep(step);

        // An error in the last step may have left some, of another scene.
        PendingCollisions.Clear();
        target.OperateOnContacts(static contact => Foresee(contact));
        while (TakeEarliest() is { } contact)
        {
            contact.StepToCollisionTime();
            contact.Collide();
            ForeseeAnew(contact.Body, contact);
            if (contact.Other is Body other) ForeseeAnew(other, contact);
        }

        foreach (var body in target.Bodies) body.FinishTimeStep();
        ResolveIntersections(target);
        target.UpdateContacts();
    }

    /// <summary>Moves the bodies, then parts those that ran into each other and lets them bounce.</summary>
    public static void IntegrateSimple(ISimulationTarget target, float step)
    {
        MoveFreely(target, step);
        target.OperateOnContacts(static contact =>
        {
            if (!contact.IsIntersecting()) return;
            contact.ResolveIntersection();
            contact.Collide();
        });
        target.UpdateContacts();
    }

    /// <summary>Moves the bodies, then parts those that ran into each other.</summary>
    public static void IntegrateConstraint(ISimulationTarget target, float step)
    {
        MoveFreely(target, step);
        ResolveIntersections(target);
        target.UpdateContacts();
    }

    public static void IntegrateNoCollision(ISimulationTarget target, float step)
    {
        MoveFreely(target, step);
        target.UpdateContacts();
    }

    /// <summary>The body has changed its course: collisions may come that were not to be, and others are off.</summary>
    private static void ForeseeAnew(Body body, Contact handled)
    {
        foreach (var contact in body.Contacts)
            if (contact != handled) Foresee(contact);
    }

    private static void Foresee(Contact contact)
    {
        var pending = PendingCollisions;
        if (!contact.CCD()) pending.Remove(contact);
        else if (!pending.Contains(contact)) pending.Add(contact);
    }

    private static Contact? TakeEarliest()
    {
        Contact? earliest = null;
        foreach (var contact in PendingCollisions)
            if (earliest is null || contact.CollisionTime < earliest.CollisionTime) earliest = contact;

        if (earliest is not null) PendingCollisions.Remove(earliest);
        return earliest;
    }

    private static void MoveFreely(ISimulationTarget target, float step)
    {
        foreach (var body in target.Bodies)
        {
            body.StartTimeStep(step);
            body.FinishTimeStep();
        }
    }

    private static void ResolveIntersections(ISimulationTarget target) => target.OperateOnContacts(static contact =>
    {
        if (contact.IsIntersecting()) contact.ResolveIntersection();
    });
}
