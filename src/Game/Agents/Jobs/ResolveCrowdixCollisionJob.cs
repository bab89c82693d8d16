using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Bodies;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Lets somebody who is squeezed wait for room. If none comes, he is put elsewhere.</summary>
public class ResolveCrowdixCollisionJob(AbstractMotionModule motion) : BehaviourJob
{
    /// <summary>Seconds for which he waits.</summary>
    private const float Patience = 20;

    /// <summary>At 1 the cores of two bodies touch.</summary>
    private const float Deep = 0.9f;

    private float waited;

    public static bool IsSqueezed(Body body)
    {
        for (var i = 0; i < body.Contacts.Count; i++)
            if (body.Contacts[i].NormalizedDepth >= Deep) return true;
        return false;
    }

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        waited = 0;
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || !IsSqueezed(motion.Body);

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        if ((waited += dtime) <= Patience) return;
        // Each move is sent to the server, and in a crowded enclosure the next place may be no better.
        waited = 0;
        motion.Reposition(force: false);
    }

    public override string PrintDebugInfo() => $"Delta Time: {waited}";
}
