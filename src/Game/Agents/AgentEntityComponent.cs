using Halvorn.Core.Entities;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Agents;

/// <summary>Tells which agent a scene object shows.</summary>
public sealed class AgentEntityComponent : GameEntityComponent
{
    public override GameEntity GameEntity
    {
        get => base.GameEntity;
        set => (base.GameEntity, AgentModule, Motion) = (value, value?.GetModule<AgentModule>(), value?.GetModule<VisitorMotionModule>());
    }

    /// <summary>None for somebody who only stands there.</summary>
    public AgentModule? AgentModule { get; private set; }

    /// <summary>None unless he walks on the paths.</summary>
    public VisitorMotionModule? Motion { get; private set; }
}
