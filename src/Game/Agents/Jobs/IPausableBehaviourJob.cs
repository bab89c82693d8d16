using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>A job that can wait while the player deals with its agent.</summary>
public interface IPausableBehaviourJob : IBehaviourJob
{
    void Pause(GameEntity entity, IAgentController controller);
    void Resume(GameEntity entity, IAgentController controller, Frustum? planes);
}
