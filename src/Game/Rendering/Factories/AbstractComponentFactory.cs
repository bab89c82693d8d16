using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Grounds;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Decides where parts stand, and has them made from templates.</summary>
public abstract class AbstractComponentFactory(IVisualElementFactory factory) : IComponentFactory
{
    public abstract void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref);

    /// <param name="skin">The template.</param>
    protected void CreateVisualObject(SceneObject sceneObject, GameObjectComponentRef componentref, GameEntity entity, string skin) =>
        factory.CreateVisualElement(sceneObject, componentref, skin, entity);

    /// <summary>Makes an object for parts that stand on the cells of the park, wherever their entity is and however it is turned.</summary>
    protected static SceneObject CreateContainer(SceneObject sceneObject, GameEntity entity, string name)
    {
        var container = sceneObject.Create(name);
        var height = entity.HasModule<EnclosureDataProvider>() ? ParkHeights.EnclosureFloor : sceneObject.Transform.Position.Y;
        (container.Transform.Position, container.Transform.Rotation) = (new Vector3(0, height, 0), Quaternion.Identity);
        return container;
    }
}
