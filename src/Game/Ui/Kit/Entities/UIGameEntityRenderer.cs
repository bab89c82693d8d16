using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Makes entities that stand in no park: a <see cref="UIGameEntityView"/> shows them.</summary>
public static class UIGameEntityRenderer
{
    /// <param name="id">The template of the animal.</param>
    /// <param name="state">"baby", "male" or "female".</param>
    /// <param name="variantId">Its rare colour, if it has one.</param>
    public static GameEntity CreateSceneObject(GameEntityType type, string id, string state, string? variantId)
    {
        var definition = ServiceLocator.GetService<IGameObjectDefinitionRepositoryManager>().GetGameObjectDefinition("animal", id);
        var look = new MeshRenderModule(ServiceLocator.GetService<IMessageBus>());
        var entity = new GameEntity { Renderer = look };
        entity.Spatial = new SimpleSpatialModule(entity);
        entity.AddModule(new TemplateNameProviderStubModule(type, id, variantId));
        entity.AddModule(new AnimationModule());
        entity.AddModule(definition);
        foreach (var part in definition.Components) look.AddStateInfo(part);
        look.State = state;

        var root = World.Current.Create($"ui.{type}.{id}");
        root.Add(new GameEntityComponent { GameEntity = entity });
        AgentRenderComponent.Instance.Show(root, entity);
        look.TemplateInstance = root;
        return entity;
    }
}
