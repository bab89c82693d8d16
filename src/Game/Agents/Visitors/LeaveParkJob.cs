using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Walks a visitor to the exit and takes him out of the park. Who finds no way there is gone at once.</summary>
public sealed class LeaveParkJob() : FindPathJob(ParkGate.Exit.ToWorldPos())
{
    /// <summary>It has ended in a frame of his life, not because he or his park is being taken apart already.</summary>
    private bool over;

    public override bool IsDone(GameEntity entity, IAgentController controller) => over = base.IsDone(entity, controller);

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (over) entity.EntityManager.RemoveEntity(entity);
    }
}
