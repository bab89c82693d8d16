using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Plays an animation once, unless nobody would see it.</summary>
/// <param name="targetVisualState">Where the figure goes afterwards; without one, back to where it was.</param>
/// <param name="callback">Called when the animation is over or left out. A job that is cut short calls nobody.</param>
public class SpecialAnimationJob(
    string specialAnimation, string? targetVisualState, Action? callback, bool immediately = false, Vector3? lookAtTarget = null,
    bool crossFade = false) : TurnAndPlayJob(callback, lookAtTarget)
{
    private string? stateAfterwards = targetVisualState;

    public SpecialAnimationJob(
        string specialAnimation, Action? callback = null, bool immediately = false, Vector3? lookAtTarget = null, bool crossFade = false)
        : this(specialAnimation, null, callback, immediately, lookAtTarget, crossFade) { }

    private string? TargetVisualState { get; } = targetVisualState;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        JobStarted = true;
        if (planes?.Sees(controller.AAC.Transform.Position, controller.Animator.Reach) == false) Complete();
        else base.Start(entity, controller, planes);
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (!string.IsNullOrEmpty(stateAfterwards)) controller.SetVisualState(stateAfterwards, null);
    }

    public override BehaviourJob Again()
    {
        stateAfterwards = TargetVisualState;
        return base.Again();
    }

    protected override void Play(IAgentController controller)
    {
        if (string.IsNullOrEmpty(stateAfterwards)) stateAfterwards = controller.AAC.CurrentStateName;
        controller.PlaySpecialAnimation(specialAnimation, OnPlayed, immediately, crossFade);
    }
}
