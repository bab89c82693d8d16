using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using Path = Halvorn.Fennic.Motion.Navigation.Path;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Walks over a stage, around what stands there: to any point that can be reached, unless a subclass knows a better one.</summary>
public class FollowPathJob(AbstractMotionModule motion, Stage stage) : DirectedMotionJob(motion)
{
    /// <summary>Seconds after which he gives up when he gets no further.</summary>
    public const float NOT_MOVING_TIMEOUT = 2;

    /// <summary>How far along the path he looks, and how far along it he aims.</summary>
    private const float FocusDistance = 5, AheadDistance = 1.5f;

    /// <summary>Less than this is no step and no turn, in cells and as a cosine: who is blocked still treads about.</summary>
    private const float LeastStep = 0.08f, LeastTurn = 0.85f;

    /// <summary>He slows down to this before the goal; any slower, and he would never get there.</summary>
    private const float LastSteps = 0.3f;

    /// <summary>How far from others he likes to end up, in radii of his own.</summary>
    private const float Company = 2;

    private PathTracker? pathTracker;
    private Cell? lastCell;
    private (Vector2D Place, Vector2D Facing) lastMove;
    private float timeNotMoving;

    public Stage Stage => stage;
    protected Vector2D TargetPosition { get; set; }

    /// <summary>This near is near enough.</summary>
    protected float DistanceToGoal { get; set; } = 1;

    private Path? Path => pathTracker?.Path is { Nodes.Count: > 0 } path ? path : null;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        controller.AAC.SetVisualState(AgentModule.STATE_DEFAULT);
        DetermineTargetPosition(controller);
        pathTracker = Motion.TrackWayTo(TargetPosition);
        stage.AddTracker(pathTracker);
        (lastCell, lastMove, timeNotMoving) = (entity.Spatial.Cell, default, 0);
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        DoneForced || Path is not { } path || Remaining(path.SnapToPath(Motion.RootPosition)) < 0;

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        if (Path is not { } path) return;
        var place = Motion.RootPosition;
        WatchProgress(place, dtime);

        var snap = path.SnapToPath(place, AheadDistance);
        ComputeDirectedMotion(AroundContacts((snap.AheadPosition - place).SafeNormalized()));
        Force *= Math.Max(CgMath.Linstep(0, Motion.StopDistance, Remaining(snap)), LastSteps);

        var far = path.SnapToPath(place, FocusDistance);
        if (far.DistanceToGoal > Motion.AheadDistance && (far.AheadPosition - place).SafeNormalized().Dot(Motion.RootDirection) > 0.5f)
            FocusPosition = far.AheadPosition;
        ApplyMotion();
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        pathTracker?.Stop();
    }

    public override string PrintDebugInfo() =>
        $"{base.PrintDebugInfo()} Target Position: {TargetPosition} Distance To Goal: {DistanceToGoal} "
        + $"Delta Time Since Stopped Moving: {timeNotMoving} Last Cell: {lastCell}";

    /// <summary>
    /// Any node in his part of the stage where there is room for him, away from the others and from what grows if he can. Without one he stays.
    /// </summary>
    protected virtual void DetermineTargetPosition(IAgentController controller)
    {
        TargetPosition = Motion.RootPosition;
        if (stage.NodeNear(TargetPosition) is not { } here) return;
        var (body, seen, alone) = (Motion.Body, 0, false);
        var distance = DistanceToGoal + Company * body.InnerRadius;
        foreach (var node in stage.NavGrid.RawData)
        {
            if (node.ReachedBySeeds != here.ReachedBySeeds || node.Center.Distance(body.Center) <= Motion.StopDistance) continue;
            if (stage.Scene.AnyBarricadeAt(node.Center, body.OuterRadius)) continue;
            var free = !stage.AnyGrowthAt(node.Center, distance) && !stage.Scene.AnyBodyAt(node.Center, distance, except: body);
            if (alone && !free) continue;
            if (free && !alone) (alone, seen) = (true, 0);
            // Each of those seen so far is as likely to be the one.
            if (Dice.Shared.Next(++seen) == 0) TargetPosition = node.Center;
        }
    }

    private float Remaining(in Path.SnapResult snap) => snap.DistanceToPath + snap.DistanceToGoal - DistanceToGoal;

    private void WatchProgress(Vector2D place, float dtime)
    {
        var facing = Motion.RootDirection;
        if (place.Distance(lastMove.Place) > LeastStep || facing.Dot(lastMove.Facing) < LeastTurn)
            (lastMove, timeNotMoving) = ((place, facing), 0);
        else if ((timeNotMoving += dtime) > NOT_MOVING_TIMEOUT) DoneForced = true;
    }

    /// <summary>He turns away from the first thing that he runs into, the further the deeper he is in it.</summary>
    private Vector2D AroundContacts(Vector2D way)
    {
        var body = Motion.Body;
        for (var i = 0; i < body.Contacts.Count; i++)
        {
            var toOther = body.Contacts[i].ToOther(body).SafeNormalized();
            if (toOther.Dot(way) > 0.5f)
                return way.RotatedDegree(Math.Sign(way.Cross(toOther)) * -90 * CgMath.Saturate(body.Contacts[i].NormalizedDepth));
        }
        return way;
    }
}
