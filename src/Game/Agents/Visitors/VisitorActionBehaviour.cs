using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Lets a visitor stop for something on the tile that he has come to: an enclosure, a bench, a flower bed.</summary>
public sealed class VisitorActionBehaviour(PathManager pathManager) : IAgentBehaviour
{
    /// <summary>Where people are drawn large, they keep so much farther away.</summary>
    private const float Indoors = 0.5f;

    /// <summary>He has stopped here and not yet walked on. Else he would never get up from a bench.</summary>
    private NavRect? enjoyed;

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || pathManager.GetNavRectContainingCell(owner.Spatial.Cell) is not { } here || here == enjoyed) return;
        enjoyed = null;
        foreach (var spot in pathManager.GetActionSpotsInNavRect(here))
        {
            if (spot.Occupied || spot is QueuedActionSpot || Random.Shared.NextSingle() > spot.Chance || !spot.MayInteract(owner)) continue;
            enjoyed = here;
            animationJobs.Enqueue(new UseActionSpotJob(spot, owner.GetModule<VisitorMotionModule>()!.Scale > 1 ? Indoors : 0));
            return;
        }
    }
}
