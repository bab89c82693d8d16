using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Brings somebody who idles off the paths back to them: on foot out of a building, else at once.</summary>
/// <param name="stayNearPosition">He is put on the nearest tile, not on the first.</param>
public sealed class StayOnPathBehaviour(PathManager pathManager, bool cancelJobOnReset = false, bool stayNearPosition = false)
    : PutOnPathBehaviour(pathManager)
{
    public override void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        var here = PathManager.GetNavRectContainingCell(owner.Spatial.Cell);
        if (here is { StrollingArea: true }) return;
        if (cancelJobOnReset) owner.GetModule<AgentModule>()!.CancelCurrentJob();
        var nearest = PathManager.GetClosestNavRectInPark(owner.Spatial.Cell);
        if (new PathFinder().FindPath(here, nearest)) animationJobs.Enqueue(new FindPathJob(nearest!.Center));
        else PutOn(stayNearPosition ? nearest : FirstTile, owner, ctrl);
    }
}
