using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Steers somebody on the paths straight to a point. He gives up when the path there is taken away.</summary>
/// <param name="lookTarget">What he turns to when he is there; with zero, nothing.</param>
/// <param name="canceledCallback">Called when it ends before he is there.</param>
/// <param name="distanceVarianceToTargetPositionOverride">So much farther away he counts as being there.</param>
public class MoveToJob(
    Vector3 moveTarget, Action? targetReachedCallback = null, Vector3 lookTarget = default, Action? canceledCallback = null,
    float distanceVarianceToTargetPositionOverride = 0) : BehaviourJob, IPausableBehaviourJob
{
    /// <summary>So near is there, for somebody of the usual size. His last steps take him the rest of the way.</summary>
    public const float DistanceVarianceToTargetPosition = 0.4f;

    /// <summary>From the first angle he begins to turn, from the second he turns as fast as he can.</summary>
    private const float Straight = 0.05f * MathF.PI, Sharp = 0.5f * MathF.PI;

    private Vector3 targetPosition = moveTarget;
    private NavRect? underTarget;

    /// <summary>What he is to do next, for jobs that want to say so.</summary>
    public string? ForcedNextAnimation { get; set; }

    public bool TargetReached { get; private set; }

    protected bool Paused { get; private set; }
    protected VisitorMotionModule Motion { get; private set; } = null!;
    protected PathManager Paths { get; private set; } = null!;
    protected Vector3 LookTarget { get; set; } = lookTarget;

    /// <summary>How briskly he walks in this frame, from 0 to 1.</summary>
    protected float Force { get; set; }

    /// <summary>How sharply he turns in this frame, from -1 to 1.</summary>
    protected float Torque { get; set; }

    /// <summary>Where he is heading now.</summary>
    protected Vector3 TargetPosition
    {
        get => targetPosition;
        set => (targetPosition, underTarget) = (value, Paths.GetNavRectAt(value));
    }

    protected virtual float ArrivalDistance => Motion.Scale * DistanceVarianceToTargetPosition;

    /// <summary>Makes a job that is over one that leads somewhere else, so that a stroll makes no garbage.</summary>
    public void Renew(Vector3 target) =>
        (targetPosition, TargetReached, Paused, DoneForced, JobStarted) = (target, false, false, false, false);

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        Motion ??= entity.GetModule<VisitorMotionModule>()!;
        Paths ??= ServiceLocator.GetService<IInstanceManager>().Current.PathManager;
        TargetPosition = targetPosition;
        controller.StopTurning();
        // Nobody walks while he sits.
        if (controller.AAC.CurrentStateName != AgentModule.STATE_DEFAULT) controller.SetVisualState(AgentModule.STATE_DEFAULT, null);
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || TargetReached;

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        if (Paused) return;
        if (underTarget is not null && Paths.GetNavRectAt(targetPosition) is null) OnWayCut(entity);
        else if (DistanceTo(targetPosition, controller) > ArrivalDistance + distanceVarianceToTargetPositionOverride)
            Steer(entity, controller, dtime);
        else OnTargetReached(controller);
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        Motion?.Stand();
        if (!TargetReached) OnMoveCanceled(controller);
    }

    public void Pause(GameEntity entity, IAgentController controller)
    {
        Paused = true;
        Motion?.Stand();
    }

    public virtual void Resume(GameEntity entity, IAgentController controller, Frustum? planes) => Paused = false;

    public override string PrintDebugInfo() =>
        $"Target Reached: {TargetReached} Paused: {Paused} TargetPos: {targetPosition} Rotate To Target: {LookTarget != default} " +
        $"Look Target: {LookTarget} Force: {Force} Torque: {Torque}";

    protected virtual void OnTargetReached(IAgentController animator)
    {
        TargetReached = true;
        if (LookTarget != default) animator.LookAt(LookTarget, null);
        targetReachedCallback?.Invoke();
    }

    protected virtual void OnMoveCanceled(IAgentController animator)
    {
        DoneForced = true;
        canceledCallback?.Invoke();
    }

    /// <summary>Where he is heading, there is no path any more.</summary>
    protected virtual void OnWayCut(GameEntity entity) => DoneForced = true;

    /// <summary>May change <see cref="Force"/> and <see cref="Torque"/> before he follows them.</summary>
    protected virtual void ModifyMotion(IAgentController animator) { }

    protected static float DistanceTo(Vector3 point, IAgentController controller) =>
        ((point - controller.AAC.Transform.Position) with { Y = 0 }).Length();

    /// <summary>From 0 at one value to 1 at another.</summary>
    protected static float Ramp(float from, float to, float value) => Math.Clamp((value - from) / (to - from), 0, 1);

    private void Steer(GameEntity entity, IAgentController controller, float dtime)
    {
        var place = controller.AAC.Transform;
        ComputeDirectedMotion(PastOthers(place.Position), controller, dtime);
        ModifyMotion(controller);
        Motion.Override(Math.Clamp(Torque, -1, 1), Force);
        if (Motion.Sidestep != Vector2.Zero) EdgeAway(controller, dtime);
        if (place.Position.FromWorldToCell() is var cell && cell != entity.Spatial.Cell) entity.Spatial.MoveTo(cell);
    }

    /// <summary>It is done in his stride, so that his feet don't slide, and no longer when he is nearly there.</summary>
    private void EdgeAway(IAgentController controller, float dtime)
    {
        var (place, step) = (controller.AAC.Transform, new Vector3(Motion.Sidestep.X, 0, Motion.Sidestep.Y));
        if (Paths.GetNavRectAt(place.Position + Vector3.Normalize(step) * (Motion.Size / 2)) is null) return;
        var share = Ramp(ArrivalDistance, 1.5f * ArrivalDistance, DistanceTo(targetPosition, controller));
        place.Position += step * (share * controller.Animator.Drive.Velocity * dtime);
    }

    /// <summary>The way to go from a place. For nobody's sake does he leave the path or miss his target.</summary>
    private Vector3 PastOthers(Vector3 place)
    {
        var way = (targetPosition - place) with { Y = 0 };
        var distance = way.Length();
        Motion.Heading = new Vector2(way.X, way.Z) / distance;
        if (Motion.Swerve == 0) return way;
        var around = Vector3.Transform(way, Quaternion.CreateFromAxisAngle(
            Vector3.UnitY, Motion.Swerve * Ramp(ArrivalDistance, 3 * ArrivalDistance, distance)));
        return Paths.GetNavRectAt(place + around / distance * Motion.Size) is null ? way : around;
    }

    private void ComputeDirectedMotion(Vector3 way, IAgentController controller, float dtime)
    {
        var (ahead, animator) = (controller.AAC.Transform.Forward, controller.Animator);
        var angle = MathF.Atan2(way.X * ahead.Z - way.Z * ahead.X, way.X * ahead.X + way.Z * ahead.Z);
        var off = Math.Abs(angle);

        // He slows down for a bend and turns round on the spot: a wide arc would take him through fences.
        var briskness = MathF.Sqrt(Math.Max(Motion.Velocity, animator.Drive.Velocity)) + 0.1f;
        Force = Math.Min(briskness, 1 - Ramp(Sharp / 3, Sharp * 1.2f, off));

        // However long a frame is, he doesn't turn too far in it.
        var most = float.DegreesToRadians(animator.Gait?.TurnSpeed ?? 0) * dtime;
        Torque = MathF.CopySign(Math.Min(Ramp(Straight / Motion.Scale, Sharp / Motion.Scale, off), most > 0 ? off / most : 1), angle);
    }
}
