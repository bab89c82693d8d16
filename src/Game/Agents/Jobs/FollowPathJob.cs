using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Walks a route over the paths that somebody has found already, and slows down at its end.</summary>
/// <param name="path">With its beginning on top. Without one the job ends at once.</param>
public class FollowPathJob(
    Vector3 targetPosition, Stack<NavRect>? path, Action? targetReachedCallback = null, Vector3 lookTarget = default,
    Action? canceledCallback = null) : RouteJob(targetPosition, targetReachedCallback, lookTarget, canceledCallback)
{
    protected override float WaypointDistance => Motion.Scale * 0.6f;
    protected override int PiecesLeftOut => 0;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        Follow(ChooseRoute(entity), entity);
    }

    /// <summary>Asked when he sets out.</summary>
    protected virtual Stack<NavRect>? ChooseRoute(GameEntity entity) => path;

    protected override void ModifyMotion(IAgentController animator) => Force *= Ramp(0, 1, DistanceTo(FinalGoal, animator));
}
