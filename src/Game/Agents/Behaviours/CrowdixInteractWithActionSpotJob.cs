using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Animals.Behaviours;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Fennic.Agents.Behaviours;

/// <summary>Walks an animal to a spot in its enclosure, and lets it use that. The spot is taken as soon as the job is made.</summary>
public class CrowdixInteractWithActionSpotJob : FollowPathJob
{
    private readonly Action? onTargetReached;
    private readonly Action onUsed;
    private IActionSpot targetSpot;
    private bool inUse;

    public CrowdixInteractWithActionSpotJob(
        AbstractMotionModule motion, Stage stage, IActionSpot targetSpot, Action? onAnimationFinished = null,
        Action? onTargetReached = null) : base(motion, stage)
    {
        (this.targetSpot, this.onTargetReached, DistanceToGoal) = (targetSpot, onTargetReached, 0.5f);
        onUsed = () =>
        {
            this.targetSpot.UnOccupy();
            onAnimationFinished?.Invoke();
        };
        targetSpot.Occupy();
    }

    /// <summary>The same errand to another spot, once the last one has been used or given up.</summary>
    public Jobs.BehaviourJob Again(IActionSpot spot)
    {
        (targetSpot, inUse) = (spot, false);
        spot.Occupy();
        return Again();
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        inUse = !DoneForced && TargetPosition.Distance(Motion.RootPosition) < DistanceToGoal;
        if (!inUse) return;
        onTargetReached?.Invoke();
        targetSpot.ExecuteAction(entity, onUsed);
    }

    public override void Release()
    {
        if (!inUse) targetSpot.UnOccupy();
        base.Release();
    }

    protected override void DetermineTargetPosition(IAgentController controller) =>
        TargetPosition = CrowdixBridge.V2(targetSpot.CalcInteractionPos(controller, Motion.Owner));
}
