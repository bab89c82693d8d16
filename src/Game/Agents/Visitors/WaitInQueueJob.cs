using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Walks to the end of a queue, moves up with it, and is done when his turn has come. He has his place from now on.</summary>
public class WaitInQueueJob : FindPathJob
{
    private readonly QueuedActionSpot actionSpot;
    private readonly GameEntity visitor;
    private bool waiting, arrived;

    public WaitInQueueJob(QueuedActionSpot actionSpot, GameEntity visitor) : base(actionSpot.PosInQueue, lookTarget: actionSpot.OwnerPos)
    {
        (this.actionSpot, this.visitor) = (actionSpot, visitor);
        actionSpot.Enqueue(visitor);
        DoneForced = !actionSpot.IsEnqueued(visitor);
    }

    protected override float ArrivalDistance => Motion.Scale * 0.5f;

    /// <summary>The queue may break up before he has set out.</summary>
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        base.IsDone(entity, controller) || !actionSpot.IsEnqueued(visitor);

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        if (actionSpot.NewPosInQueue(visitor) is var place && place != FinalGoal)
        {
            (FinalGoal, waiting) = (place, false);
            controller.StopTurning();
            Follow(FindRoute(entity), entity);
        }
        base.Update(entity, controller, dtime);
    }

    /// <summary>Once he is being served, the spot sees to his leaving.</summary>
    public override void Release()
    {
        if (!TargetReached) actionSpot.Leave(visitor);
        base.Release();
    }

    public override string PrintDebugInfo() =>
        $"{base.PrintDebugInfo()} Waiting: {waiting} Arrived: {arrived} Done: {TargetReached}, " +
        $"Position In Queue: {actionSpot.IndexOf(visitor)}";

    protected override void OnTargetReached(IAgentController animator)
    {
        Motion.Stand();
        arrived = true;
        if (actionSpot.CanExecuteAction(visitor))
        {
            base.OnTargetReached(animator);
            actionSpot.ExecuteAction(visitor, OnActionDone);
        }
        else if (!waiting) animator.LookAt(LookTarget, null);
        waiting = true;
    }

    /// <summary>He has been served.</summary>
    protected virtual void OnActionDone() { }
}
