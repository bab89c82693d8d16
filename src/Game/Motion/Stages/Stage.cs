using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Simulation;

namespace Halvorn.Fennic.Motion.Stages;

/// <summary>
/// The ground on which the animals of one enclosure move. Their figures walk, their bodies follow and collide, and what the bodies feel
/// goes back to the figures.
/// </summary>
public sealed partial class Stage : IWorld
{
    /// <summary>
    /// Cells a second at which a body is pushed at most, and radians at which it is turned. A fence alone would fling it through the next
    /// one, and all that brakes the spin of a large body would together turn it back ever faster.
    /// </summary>
    private const float FastestPush = 2.5f;

    private readonly SimulationSettings settings = new();
    private readonly SimulationPipeline pipeline;
    private readonly List<Actor> actors = [];
    private readonly List<ExternalInfluence> influences = [];
    private readonly List<SceneObject> growth = [];
    private float frameTime;

    public Stage(Rectangle2D navRegion)
    {
        UpdateNavRegion(navRegion);
        ValidateNavGrid();
        pipeline = new()
        {
            FixedTimeStep = true, TimeStep = settings.TimeStep, TimeLagHardcap = settings.TimeLagHardcap,
            Stages = [Prepare, Drive, ApplyContactForces, Integrate, HandOverPushes],
        };
    }

    public Scene Scene { get; } = new SimpleScene();

    /// <summary>Its owner lets it run.</summary>
    public bool Active { get; set; }

    /// <summary>It is active and somebody advances it. Otherwise nothing would keep a figure from walking through the fence.</summary>
    public bool Running { get => field && Active; private set; }

    /// <summary>The part of the world in which its actors are seen.</summary>
    public Bounds Bounds { get; private set; }

    public IReadOnlyList<Actor> Actors => actors;
    public IReadOnlyList<ExternalInfluence> Influences => influences;

    /// <summary>One frame.</summary>
    public void Update(float dt)
    {
        if (dt <= 0 || !Active) return;
        (Running, frameTime) = (true, Math.Min(dt, settings.TimeLagHardcap));
        pipeline.Advance(Scene, dt);
        foreach (var actor in actors)
        {
            // One that is led somewhere takes his body along, as far as that can go.
            if (!actor.Body.IgnoreExternal)
            {
                actor.Motion.StayWithBody(dt);
                KeepEndsIn(actor.Motion, dt);
            }
            else if (actor.Motion.RootPosition is var root && !IsBarricadeBetween(actor.Body.Center, root)) actor.Body.Center = root;
        }
    }

    /// <summary>It isn't advanced in this frame.</summary>
    public void Pause() => Running = false;

    public Actor CreateActor(AbstractMotionModule motion)
    {
        var actor = new Actor(motion);
        Scene.Add(actor.Body);
        actors.Add(actor);
        return actor;
    }

    public void RemoveActor(AbstractMotionModule motion)
    {
        if (actors.Find(actor => actor.Motion == motion) is not { } leaving) return;
        Scene.Remove(leaving.Body);
        actors.Remove(leaving);
    }

    /// <summary>A bush or a stone: whoever likes may walk through it, but nobody stays in it.</summary>
    public void AddGrowth(SceneObject thing)
    {
        growth.RemoveAll(static other => other.Destroyed);
        growth.Add(thing);
    }

    /// <summary>Asked for each node of the stage whenever somebody chooses where to go.</summary>
    public bool AnyGrowthAt(Vector2D place, float radius)
    {
        foreach (var thing in growth)
            if (thing is { Destroyed: false, ActiveSelf: true } && CrowdixBridge.V2(thing.Transform.Position).Distance(place) < radius) return true;
        return false;
    }

    public void AddInfluence(ExternalInfluence influence) => influences.Add(influence);

    /// <summary>A body is round, but a snake isn't: it slides off a fence that its nose or its tail would come through.</summary>
    private void KeepEndsIn(AbstractMotionModule motion, float dt)
    {
        if (motion.Reach == 0) return;
        var (middle, ahead, push) = (motion.RootPosition, motion.RootDirection * motion.Reach, Vector2D.Zero);
        foreach (var fence in fences)
        foreach (var end in (ReadOnlySpan<Vector2D>)[middle + ahead, middle - ahead])
            if (fence.IsIntersecting(new(middle, end))) push += fence.SnapDelta(end);
        push = push.Clamped(FastestPush * dt);
        if (push.IsNonZero && !IsBarricadeBetween(motion.Position, motion.Position + push)) motion.Shift(push);
    }

    private void Prepare(ISimulationTarget target, float dt)
    {
        SimOps.Prepare(target, dt);
        var rebuilt = !ValidateNavGrid();
        RefreshDynamicCosts(dt);
        UpdateTracker(rebuilt, dt);
    }

    /// <summary>Each body goes as far as its figure has come in the last frame, and a little of what lies between them.</summary>
    private void Drive(ISimulationTarget target, float dt)
    {
        SimOps.ApplyDrag(target, dt);
        foreach (var actor in actors)
        {
            var (motion, body) = (actor.Motion, actor.Body);
            actor.Before = body.Center;
            if (motion.Animator is null || body.IgnoreExternal) continue;
            body.RotationRadian = motion.RootDirection.RotatedDegree(-90).PolarAngleRadian;
            var velocity = motion.DeltaPosition / frameTime + (motion.RootPosition - body.Center);
            body.ApplyLinearImpulse(body.Center, (velocity - body.Velocity) * body.Mass);
        }
        ApplyInfluences(dt);
    }

    private void ApplyInfluences(float dt)
    {
        influences.RemoveAll(static influence => influence.IsDone);
        // One that is completed may add another, which begins with the next step.
        for (int i = 0, count = influences.Count; i < count; i++)
        {
            influences[i].Update(dt);
            foreach (var actor in actors)
            {
                if (actor.Motion.Animator is null) continue;
                influences[i].Evaluate(actor.Motion);
                influences[i].Apply(actor.Motion);
            }
        }
        influences.RemoveAll(static influence => influence.IsDone);
    }

    private void ApplyContactForces(ISimulationTarget target, float dt)
    {
        SimOps.ApplyContactForces(target, dt);
        foreach (var actor in actors)
        {
            var (body, most) = (actor.Body, FastestPush * actor.Body.Mass / dt);
            (body.Force, body.Torque) = (body.Force.Clamped(most), CgMath.Clamp(body.Torque, -most, most));
        }
    }

    /// <summary>A small body that a large one squeezes may come out on the other side of a barricade: it stays where it was.</summary>
    private void Integrate(ISimulationTarget target, float dt)
    {
        SimOps.IntegrateContinious(target, dt);
        foreach (var actor in actors)
        {
            var body = actor.Body;
            // A step that has no result must not end the player's session.
            if (!float.IsFinite(body.Center.X + body.Center.Y))
            {
                Log.Warning($"A body at {actor.Before} has lost its place, with the velocity {body.Velocity}.");
                (body.Center, body.Velocity, body.ExternalImpulseAccu) = (actor.Before, Vector2D.Zero, Vector2D.Zero);
                (body.RotationRadian, body.AngularVelocity) = (0, 0);
            }
            else if (IsBarricadeBetween(actor.Before, body.Center)) (body.Center, body.Velocity) = (actor.Before, Vector2D.Zero);
        }
    }

    private void HandOverPushes(ISimulationTarget target, float dt)
    {
        foreach (var actor in actors)
        {
            if (actor.Motion.Animator is null) continue;
            actor.Motion.FollowExternalPush(actor.Body.ExternalImpulseAccu / actor.Body.Mass);
            actor.Body.ExternalImpulseAccu = Vector2D.Zero;
        }
    }
}
