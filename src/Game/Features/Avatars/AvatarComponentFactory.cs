/*
 * Puts a figure into the scene for an entity: one with an AvatarModule gets the figure that this
 * module makes, any other the skin named by the component reference.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Factories;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Builds the figures of players.</summary>
public sealed class AvatarComponentFactory(IVisualElementFactory factory) : AbstractComponentFactory(factory)
{
    public override void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref) =>
        CreateVisualObject(sceneObject, componentref, entity, entity.GetModule<AvatarModule>()?.CreateFigure() ?? componentref.skin);
}
