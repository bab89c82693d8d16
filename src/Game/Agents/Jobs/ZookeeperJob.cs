using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Enclosures.Spots;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Walks a zookeeper to the fence of an enclosure and lets him work there. Meanwhile no other one sets out.</summary>
public class ZookeeperJob(EnclosureActionSpot spot, PathManager pathManager) : FollowPathJob(spot.StandPos, null, lookTarget: spot.OwnerPos)
{
    private bool assigned;

    /// <summary>The enclosure may be moved or sold meanwhile.</summary>
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        base.IsDone(entity, controller) || !pathManager.IsRegistered(spot);

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (assigned && spot.UnassignWorker(entity) && TargetReached && !DoneForced) spot.ExecuteAction(entity, null);
    }

    protected override Stack<NavRect>? ChooseRoute(GameEntity entity) =>
        FindRoute(entity) is { } route && (assigned = spot.AssignWorker(entity)) ? route : null;
}
