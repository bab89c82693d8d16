using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Factories;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Shows entities by the parts that their definitions list.</summary>
public abstract class PartsRenderComponent : EntityRenderComponent, IVisualElementFactory
{
    /// <summary>Who builds the parts, by their types.</summary>
    protected Dictionary<string, IComponentFactory> ComponentFactories { get; } = [];

    public void CreateVisualElement(SceneObject sceneObject, GameObjectComponentRef componentref, string spriteName, GameEntity entity) =>
        TryToApplyTemplate(sceneObject, spriteName, componentref, entity);

    /// <summary>Builds an entity that stands in no park below an object.</summary>
    public void Show(SceneObject root, GameEntity entity) => RecreateVisuals(root, entity);

    /// <summary>Parts of the state that it is in; without any, those that belong to no state.</summary>
    protected override void RecreateVisuals(SceneObject root, GameEntity entity)
    {
        if (entity.GetModule<GameObjectDefinition>() is not { } definition) return;
        if (entity.Renderer.State is { } state && Create(state)) return;
        Create(null);

        bool Create(string? state)
        {
            var any = false;
            foreach (var part in definition.Components)
            {
                if (part.state != state || !ValidateParkType(part)) continue;
                any = true;
                ComponentFactories.GetValueOrDefault(part.type)?.CreateComponent(root, entity, part);
            }
            return any;
        }
    }
}
