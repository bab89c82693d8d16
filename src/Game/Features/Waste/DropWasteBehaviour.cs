using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Waste.Bins;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Waste;

/// <summary>Sends a visitor with litter to a bin nearby. He looks once; if that is in vain, he strolls on a little and drops it.</summary>
public class DropWasteBehaviour(VisitorWasteModule visitor, PathManager pathManager) : StrollBehaviour(pathManager)
{
    /// <summary>So many tiles he would walk to a bin, and so many he carries it without one.</summary>
    private const int Reach = 6, Patience = 3;

    private int strollTime;

    public override void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || !owner.Spatial.Cell.InPark() || !visitor.HasWaste(out var isNew)) return;

        if (isNew) strollTime = 0;
        var here = PathManager.GetNavRectContainingCell(owner.Spatial.Cell);
        if (strollTime == 0 && here is not null && FindWasteBin(owner, here) is { } errand)
        {
            animationJobs.Enqueue(errand);
            strollTime = Patience;
        }
        else if (strollTime >= Patience && here is { StrollingArea: true }) animationJobs.Enqueue(new DropWasteJob(visitor));
        else
        {
            base.FillQueue(animationJobs, owner, timePassed, ctrl);
            strollTime++;
        }
    }

    private FollowPathJob? FindWasteBin(GameEntity owner, NavRect here)
    {
        var finder = new PathFinder();
        if (finder.FindActionSpot<WasteBinActionSpot>(here, Reach, owner) is not { } spot) return null;

        return new FollowPathJob(spot.StandPos, finder.GetPath(), () =>
        {
            // The bin may have been moved or sold meanwhile.
            if (PathManager.IsRegistered(spot)) spot.ExecuteAction(owner, null);
        });
    }
}
