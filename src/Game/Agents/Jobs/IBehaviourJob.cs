using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>One step of what an agent does: a walk, an animation, a pause.</summary>
public interface IBehaviourJob
{
    /// <summary>Set to cancel it.</summary>
    bool DoneForced { get; set; }

    /// <summary>A job that has this set before its turn comes isn't started once more.</summary>
    bool JobStarted { get; set; }

    /// <param name="planes">What the camera sees, if that is known.</param>
    void Start(GameEntity entity, IAgentController controller, Frustum? planes);

    /// <summary>Asked in each frame before it is updated.</summary>
    bool IsDone(GameEntity entity, IAgentController controller);

    void Update(GameEntity entity, IAgentController controller, float dtime);

    /// <summary>It was running, and is done or cut short.</summary>
    void Stop(GameEntity entity, IAgentController controller);

    /// <summary>Gives back whatever it holds. Called once: after it was stopped, or when it is dropped before its turn.</summary>
    void Release();

    string PrintDebugInfo();
}
