using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Slides an animal the last bit onto the place where it uses a spot. It stays as high as it stands, swims or flies.</summary>
/// <param name="callback">Called when it is there. A job that is cut short calls nobody.</param>
public class LerpToPositionJob(Vector3 target, Action callback, IActionSpot actionSpot) : BehaviourJob
{
    private const float Rate = 2.2f, Near = 0.02f;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        target = actionSpot.CalcInteractionPos(controller, entity);
        controller.Animator.MovesObject = false;
    }

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        var figure = controller.AAC.Transform;
        target.Y = figure.Position.Y;
        if (Vector3.Distance(figure.Position, target) > Near)
        {
            figure.Position = Vector3.Lerp(figure.Position, target, Math.Min(dtime * Rate, 1));
            return;
        }
        (figure.Position, DoneForced) = (target, true);
        callback();
    }

    public override void Stop(GameEntity entity, IAgentController controller) => controller.Animator.MovesObject = true;

    public override string PrintDebugInfo() => $"Target: {target}";
}
