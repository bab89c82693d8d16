/*
 * Builds an entity whose look is a new "ui.avatar" object with the shape and colours of the given
 * avatar. AvatarModule supplies both: CreateFigure stores the person and names it, UpdateMaterial
 * paints it.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Makes figures of players that stand in no park.</summary>
public static class AvatarFigures
{
    public static GameEntity Create(VOAvatar avatar)
    {
        var (look, module) = (new MeshRenderModule(ServiceLocator.GetService<IMessageBus>()), new AvatarModule(avatar));
        var entity = new GameEntity { Renderer = look };
        entity.Spatial = new SimpleSpatialModule(entity);
        entity.AddModule(module);
        var figure = World.Current.Create("ui.avatar");
        figure.Add(new Figure { Id = module.CreateFigure() });
        // The material is copied before it is painted, or the colours would land on whatever else
        // shares it.
        var model = figure.Find<ModelRenderer>()!;
        module.UpdateMaterial(model.Material = model.Material.Copy());
        look.TemplateInstance = figure;
        return entity;
    }
}
