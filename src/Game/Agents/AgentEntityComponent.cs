using Halvorn.Core.Entities;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Agents;

/// <summary>Tells which agent a scene object shows.</summary>
public sealed class AgentEntityComponent : GameEntityComponent
{
    public override GameEntity GameEntity
    {
        get => base.GameEntity;
        set => (base.GameEntity, AgentModule) = (value, value?.GetModule<AgentModule>());
    }

    /// <summary>None for somebody who only stands there.</summary>
    public AgentModule? AgentModule { get; private set; }
}
