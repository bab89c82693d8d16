using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Turns the figure to a point if it has one, and then lasts as long as an animation.</summary>
/// <param name="callback">Called when the animation is over. A job that is cut short calls nobody.</param>
public abstract class TurnAndPlayJob(Action? callback, Vector3? lookAtTarget) : BehaviourJob
{
    private bool turning, over;
    private IAgentController? figure;
    private Action? onTurned;

    public Vector3? LookAtTarget { get; set; } = lookAtTarget;

    /// <summary>To be handed to whoever plays the animation.</summary>
    protected AnimationCompleteCallback OnPlayed => field ??= _ => Complete();

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        if (DoneForced) return;
        if (LookAtTarget is not { } target)
        {
            Play(controller);
            return;
        }
        // Its last steps would carry it away while it turns.
        (turning, figure, controller.Animator.MovesObject) = (true, controller, false);
        controller.LookAt(target, onTurned ??= OnTurned);
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || over;

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        over = true;
        if (turning) EndTurn(controller);
    }

    public override BehaviourJob Again()
    {
        over = false;
        return base.Again();
    }

    protected abstract void Play(IAgentController controller);

    protected void Complete()
    {
        if (over) return;
        over = true;
        callback?.Invoke();
    }

    private void OnTurned()
    {
        EndTurn(figure!);
        if (!DoneForced) Play(figure!);
    }

    private void EndTurn(IAgentController controller)
    {
        controller.StopTurning();
        (turning, controller.Animator.MovesObject) = (false, true);
    }
}
