using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Factories;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Shows everything in the park that doesn't walk about, built from the parts that its definition lists.</summary>
public sealed class ParkRenderComponent : EntityRenderComponent, IVisualElementFactory
{
    private readonly Dictionary<string, IComponentFactory> componentFactories = [];

    public static ParkRenderComponent Instance { get; private set; } = null!;

    public void CreateVisualElement(SceneObject sceneObject, GameObjectComponentRef componentref, string spriteName, GameEntity entity) =>
        TryToApplyTemplate(sceneObject, spriteName, componentref, entity);

    /// <summary>Builds an entity that stands in no park below an object.</summary>
    public void Show(SceneObject root, GameEntity entity) => RecreateVisuals(root, entity);

    protected override void Init()
    {
        base.Init();
        Instance = this;
        // Those who walk in the park have a layer of their own, but windows show them too.
        foreach (var type in (string[])["object", "animatedobject", "agent"]) componentFactories[type] = new ObjectComponentFactory(this);
        componentFactories["fence"] = new FenceComponentFactory(this);
        componentFactories["scatterobject"] = new ScatterObjectFactory(this);
    }

    /// <summary>Parts of the state that it is in; without any, those that belong to no state.</summary>
    protected override void RecreateVisuals(SceneObject root, GameEntity entity)
    {
        if (entity.GetModule<GameObjectDefinition>() is not { } definition) return;
        if (entity.Renderer.State is not "" and var state && Create(state)) return;
        Create(null);

        bool Create(string? state)
        {
            var any = false;
            foreach (var part in definition.Components)
            {
                if (part.state != state || !ValidateParkType(part)) continue;
                any = true;
                componentFactories.GetValueOrDefault(part.type)?.CreateComponent(root, entity, part);
            }
            return any;
        }
    }
}
