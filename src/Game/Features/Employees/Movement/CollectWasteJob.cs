using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Waste;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Walks a cleaner to a piece of litter or a bin. It is his from when he sets out until he is there.</summary>
public class CollectWasteJob(CleaningActionSpot spot, Stack<NavRect> path) : FollowPathJob(spot.StandPos, path, lookTarget: spot.OwnerPos)
{
    /// <summary>In pieces of path, as it was found.</summary>
    public int PathLength { get; } = path.Count;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        // A colleague may have set out in the same moment.
        if (spot.Occupied) DoneForced = true;
        if (DoneForced) return;
        spot.Occupy();
        OnRelease = spot.UnOccupy;
    }

    /// <summary>The player may clear it away meanwhile.</summary>
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        base.IsDone(entity, controller) || !Paths.IsRegistered(spot);

    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} Path Length: {PathLength}";

    protected override void OnTargetReached(IAgentController animator)
    {
        base.OnTargetReached(animator);
        spot.ExecuteAction(animator.Entity, null);
    }
}
