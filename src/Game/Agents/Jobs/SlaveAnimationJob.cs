using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Lets a toy play an animation, which the figure accompanies.</summary>
/// <param name="callback">Called when the animation is over or the toy is gone. A job that is cut short calls nobody.</param>
public class SlaveAnimationJob(
    string specialAnimation, AutoAnimationController masterController, Action? callback = null, bool immediately = false,
    Vector3? lookAtTarget = null, bool crossFade = false) : TurnAndPlayJob(callback, lookAtTarget)
{
    private bool listening;

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (listening) controller.AAC.StopListenForMasterAnimations();
        listening = false;
    }

    protected override void Play(IAgentController controller)
    {
        if (!masterController.Exists())
        {
            Complete();
            return;
        }
        listening = true;
        controller.AAC.StartListenForMasterAnimations(masterController);
        masterController.PlayAnimation(specialAnimation, OnPlayed, immediately, crossFade);
    }
}
