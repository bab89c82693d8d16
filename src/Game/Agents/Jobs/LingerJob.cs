/*
 * Counts time in Update and, whenever no gesture is running, turns the figure to Sight and plays
 * what ChooseGesture picks for a random number. The animation's callback clears ActionRunning,
 * whatever its result, so the next Update begins another. Time runs on during a gesture, so the
 * job can be done in the middle of one.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Stays a while before something and makes one gesture after another. Who isn't seen is done at once.</summary>
public abstract class LingerJob(int seconds) : BehaviourJob
{
    private AnimationCompleteCallback? onGestureMade;

    protected int WatchTime { get; private set; } = seconds;
    protected float PassedTime { get; private set; }
    protected bool ActionRunning { get; private set; }

    /// <summary>Asked before each gesture.</summary>
    protected abstract Vector3 Sight { get; }

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        // No passed time is below zero, so with -1 IsDone holds before the first Update. Without
        // planes nothing is checked and he stays.
        if (planes?.Sees(controller.AAC.Transform.Position, controller.Animator.Reach) == false) WatchTime = -1;
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || PassedTime > WatchTime;

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        PassedTime += dtime;
        if (ActionRunning) return;
        // Set before the animation is requested, so that a callback coming at once isn't
        // overwritten.
        ActionRunning = true;
        controller.LookAt(Sight, null);
        controller.PlaySpecialAnimation(
            ChooseGesture(Dice.Shared.NextSingle()), onGestureMade ??= _ => ActionRunning = false, immediately: false, crossFade: false);
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        ActionRunning = false;
        controller.StopTurning();
    }

    /// <param name="luck">From 0 to 1.</param>
    protected abstract string ChooseGesture(float luck);
}
