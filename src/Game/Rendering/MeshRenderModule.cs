using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering;

/// <summary>The look of an entity that is shown as a model: which one, and in which of its states.</summary>
public sealed class MeshRenderModule(IMessageBus messageBus) : IRenderModule
{
    private readonly List<IMeshRenderInfo> states = [];

    /// <summary>The definition that says what it looks like.</summary>
    public string SpriteName { get; set; } = "";

    public string Layer { get; set; } = "";
    public GameEntity Owner { get; set; } = null!;

    /// <summary>The model; none before it is built.</summary>
    public SceneObject? TemplateInstance { get; set; }

    public bool VisualizationLoaded => TemplateInstance is not null;
    public IMeshRenderInfo? CurrentState { get; private set; }

    /// <summary>Asking for a state that the model doesn't have changes nothing. None is the state of the parts that name none.</summary>
    public string? State
    {
        get => CurrentState?.state;
        set
        {
            if (GetStateInfo(value) is not { } info || CurrentState?.state == value) return;
            CurrentState = info;
            messageBus.Publish(new EntityStateChangedMessage(this, Owner));
        }
    }

    public bool HasState(string state) => GetStateInfo(state) is not null;

    public void AddStateInfo(IMeshRenderInfo info) => states.Add(info);

    public IMeshRenderInfo? GetStateInfo(string? state) => states.Find(info => info.state == state);
}
