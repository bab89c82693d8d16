using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>The base of behaviours that put somebody who is lost back onto a path of the park.</summary>
public abstract class PutOnPathBehaviour(PathManager pathManager) : IAgentBehaviour
{
    protected PathManager PathManager => pathManager;

    /// <summary>Where he goes if it doesn't matter.</summary>
    protected NavRect? FirstTile => pathManager.GetNavRectsInPark(strollingAreasOnly: true).FirstOrDefault();

    public abstract void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl);

    /// <summary>He is there at once. Where there is no path at all, he stays.</summary>
    protected void PutOn(NavRect? tile, GameEntity owner, IAgentController ctrl)
    {
        if ((tile ?? pathManager.GetNavRectContainingCell(ParkGate.Forecourt))?.Area is not { } area) return;
        var cell = Cell.GetCell(Dice.Shared.Next(area.X, area.X2), Dice.Shared.Next(area.Y, area.Y2));
        owner.Spatial.MoveTo(cell);
        ctrl.AAC.Transform.Position = new Vector3(cell.X + 0.5f, ctrl.AAC.Transform.Position.Y, cell.Y + 0.5f);
    }
}
