using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Agents.Behaviours;

/// <summary>Lets one agent wander from tile to tile. He turns back only where the path ends, and never leaves the park.</summary>
public class StrollBehaviour(PathManager pathManager) : IAgentBehaviour
{
    /// <summary>A way is behind him if the cosine of its angle to where he faces is less.</summary>
    protected const float Behind = -0.5f;

    private MoveToJob? step;

    protected PathManager PathManager => pathManager;

    public virtual void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        var place = ctrl.AAC.Transform;
        if (animationJobs.Count > 0 || GetNextGoal(owner, place.Position, place.Forward) is not { } goal) return;
        step ??= new MoveToJob(goal, OnCellReached);
        step.Renew(goal);
        animationJobs.Enqueue(step);
    }

    public virtual void ResetTime() { }

    /// <summary>The piece of the paths that somebody who faces this way goes to next; none if he is shut in.</summary>
    public static NavRect? ChooseNeighbour(NavRect here, Vector3 forward, Random random)
    {
        (NavRect? Rect, float Score) best = (null, -1);
        foreach (var next in here.GetNeighbours())
        {
            if (next.Area.Y < PathManager.MinYZazEntranceBorder) continue;
            if (here.StrollingArea && best.Rect is { StrollingArea: true } && !next.StrollingArea) continue;
            var score = Vector3.Dot(forward, Vector3.Normalize(next.Center - here.Center));
            if (best.Score < Behind || score >= Behind && random.Next(2) == 0 || next.StrollingArea && !best.Rect!.StrollingArea)
                best = (next, score);
        }
        return best.Rect;
    }

    protected virtual void OnCellReached() { }

    /// <inheritdoc cref="ChooseNeighbour"/>
    protected virtual NavRect? Choose(NavRect here, Vector3 forward) => ChooseNeighbour(here, forward, Dice.Shared);

    /// <summary>None if he is to stay where he is.</summary>
    protected Vector3? GetNextGoal(GameEntity owner, Vector3 position, Vector3 forward)
    {
        if (pathManager.GetNavRectContainingCell(owner.Spatial.Cell) is not { } here) return null;
        if (Choose(here, forward) is not { } next) return null;
        var target = here.GetMoveTargetForRect(next) with { Y = position.Y };
        var near = (owner.GetModule<VisitorMotionModule>()?.Scale ?? 1) * MoveToJob.DistanceVarianceToTargetPosition;
        return Vector3.Distance(position, target) > near ? target : null;
    }
}
