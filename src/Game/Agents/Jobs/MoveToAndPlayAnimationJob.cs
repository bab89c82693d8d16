/*
 * Adds to the walk of MoveToJob an animation that is requested on arrival.
 */
using System.Numerics;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Walks to a point, turns to another, and begins an animation there.</summary>
public class MoveToAndPlayAnimationJob(Vector3 moveTarget, Vector3 targetRotation, string animationName)
    : MoveToJob(moveTarget, lookTarget: targetRotation)
{
    /// <summary>
    /// A zero rotation makes the base job skip its turn.
    /// </summary>
    public MoveToAndPlayAnimationJob(Vector3 moveTarget, string animationName) : this(moveTarget, default, animationName) { }

    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} AnimationName: {animationName}";

    protected override void OnTargetReached(IAgentController animator)
    {
        base.OnTargetReached(animator);
        // The base call has already set TargetReached, so the job doesn't wait for this animation;
        // an empty name plays none.
        if (animationName != "") animator.PlaySpecialAnimation(animationName, null, immediately: false, crossFade: false);
    }
}
