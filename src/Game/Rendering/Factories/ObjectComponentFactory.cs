/*
 * Hands the part's own skin on as the template, directly onto the entity's object, so the model
 * follows it without a container between them.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Builds parts that are one model.</summary>
public sealed class ObjectComponentFactory(IVisualElementFactory factory) : AbstractComponentFactory(factory)
{
    public override void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref) =>
        CreateVisualObject(sceneObject, componentref, entity, componentref.skin);
}
