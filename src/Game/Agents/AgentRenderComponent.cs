using Halvorn.Core.Entities;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Factories;

namespace Halvorn.Fennic.Agents;

/// <summary>Shows everybody who walks about in the park: people and animals.</summary>
public sealed class AgentRenderComponent : PartsRenderComponent
{
    public static AgentRenderComponent Instance { get; private set; } = null!;

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    protected override void Init()
    {
        base.Init();
        Instance = this;
        ComponentFactories["agent"] = new ObjectComponentFactory(this);
    }
}
