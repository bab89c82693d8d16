/*
 * Queues a ZookeeperJob for the enclosure spot that the finder returns within reach, provided that
 * the zookeeper may work and stands on a piece of path.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Enclosures.Spots;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Sends a zookeeper to the nearest enclosure where something is to be done, unless somebody sees to that.</summary>
public sealed class ZookeeperBehaviour(PathManager pathManager) : IAgentBehaviour
{
    private readonly PathFinder finder = new();

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (owner.GetModule<EmployeeDataProvider>() is not { MayWork: true }) return;
        if (pathManager.GetNavRectContainingCell(owner.Spatial.Cell) is not { } here) return;

        // CouldAssign is tested only on the spot found, so if it is false this call ends without a
        // job. The job gets the path manager, not the path from this search.
        if (finder.FindActionSpot<EnclosureActionSpot>(here, CollectWasteBehaviour.Reach, owner) is { CouldAssign: true } spot)
            animationJobs.Enqueue(new ZookeeperJob(spot, pathManager));
    }
}
