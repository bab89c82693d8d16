using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Motion;

namespace Halvorn.Fennic.Agents.Behaviours;

/// <summary>Sees to it that somebody in an enclosure is where his body is, and has room, before he begins anything.</summary>
public class StayOnStageBehaviour(AbstractMotionModule motion) : IAgentBehaviour
{
    /// <summary>So many cells from his body he has lost it.</summary>
    private const float Lost = 5;

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (motion.Stage is null || motion.Animator is null) return;
        if (motion.Position.Distance(motion.RootPosition) > Lost) motion.Reposition(force: false);
        if (ResolveCrowdixCollisionJob.IsSqueezed(motion.Body)) animationJobs.Enqueue(new ResolveCrowdixCollisionJob(motion));
    }
}
