using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Finds a way over the paths to a point, and walks it.</summary>
public class FindPathJob(Vector3 moveTarget, Action? targetReachedCallback = null, Vector3 lookTarget = default)
    : RouteJob(moveTarget, targetReachedCallback, lookTarget, null)
{
    /// <summary>Over so many cells before the goal he slows down.</summary>
    protected float SeekDistance { get; init; }

    protected override float WaypointDistance => ArrivalDistance + 0.1f;
    protected override int PiecesLeftOut => 1;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        Follow(FindRoute(entity), entity);
    }

    /// <summary>The paths may have changed meanwhile.</summary>
    public override void Resume(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        if (Paused && !OnLastLeg) Follow(FindRoute(entity), entity);
        base.Resume(entity, controller, planes);
    }

    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} Seek Distance: {SeekDistance}";

    protected override void ModifyMotion(IAgentController animator)
    {
        if (SeekDistance > 0) Force *= Ramp(0, SeekDistance, DistanceTo(FinalGoal, animator));
    }
}
