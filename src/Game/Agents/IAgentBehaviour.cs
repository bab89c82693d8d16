using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;

namespace Halvorn.Fennic.Agents;

/// <summary>Decides what an agent does when it has nothing to do.</summary>
public interface IAgentBehaviour
{
    /// <summary>Whoever queues a job takes over, and those after it aren't asked.</summary>
    /// <param name="timePassed">Seconds since the behaviours were last asked.</param>
    void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl);

    /// <summary>It has just taken over.</summary>
    void ResetTime() { }
}
