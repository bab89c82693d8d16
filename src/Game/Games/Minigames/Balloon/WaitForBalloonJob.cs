/*
 * Keeps a child crying until its VisitorBalloonModule has received a balloon. Start sets the
 * crying state, IsDone watches the flag that Receive sets, and Stop leads through a happy state
 * back to the default one.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>Lets a child stand and cry until it has a balloon.</summary>
public class WaitForBalloonJob(VisitorBalloonModule visitor) : BehaviourJob
{
    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        controller.SetVisualState("crying", null);
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        base.IsDone(entity, controller) || visitor.BalloonReceived;

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        // The controller may be missing or not set up when the job stops, and then no state is
        // touched.
        if (controller is { Initialized: true } && controller.AAC.Exists())
            controller.SetVisualState("happy", _ => controller.SetVisualState("default", null));
    }
}
