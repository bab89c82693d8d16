using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Puts somebody who stands before the park and knows no way on into it.</summary>
public sealed class GoInParkBehavior(PathManager pathManager) : PutOnPathBehaviour(pathManager)
{
    public override void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || owner.Spatial.Cell.InPark()) return;
        // On that very tile he would hop about in every frame.
        if (FirstTile is var tile && (tile is null || tile != PathManager.GetNavRectContainingCell(owner.Spatial.Cell)))
            PutOn(tile, owner, ctrl);
    }
}
