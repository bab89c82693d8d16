using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Builds parts that are one model.</summary>
public sealed class ObjectComponentFactory(IVisualElementFactory factory) : IComponentFactory
{
    public void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref) =>
        factory.CreateVisualElement(sceneObject, componentref, componentref.skin, entity);
}
