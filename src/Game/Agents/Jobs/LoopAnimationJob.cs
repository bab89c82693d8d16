/*
 * Start plays the animation once, and from then on each OnPlayed either begins it again or sets
 * DoneForced, so the repeating needs no Update.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Plays an animation again and again.</summary>
/// <param name="loops">How often it is repeated; with 0, until the job is cancelled.</param>
public class LoopAnimationJob(string animationName, int loops) : BehaviourJob
{
    private IAgentController figure = null!;
    private int loopCounter;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        figure = controller;
        Play();
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        (JobStarted, DoneForced) = (false, true);
        // DoneForced is already set here, so an OnPlayed that the cancelling brings about doesn't
        // start the animation again.
        controller.AAC.CancelAnimations();
    }

    public override string PrintDebugInfo() => $"Animation Name: {animationName}";

    private void Play() => figure.PlaySpecialAnimation(animationName, OnPlayed, immediately: false, crossFade: false);

    private void OnPlayed(AnimationResult result)
    {
        // The first play isn't counted: with 2 loops the counter is 0, 1 and 2 at the three
        // callbacks, and only the last ends the job, after three plays.
        if (DoneForced || result != AnimationResult.Success || loops > 0 && loopCounter++ >= loops) DoneForced = true;
        else Play();
    }
}
