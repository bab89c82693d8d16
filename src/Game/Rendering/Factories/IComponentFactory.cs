using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Builds one kind of parts of which things in the park consist.</summary>
public interface IComponentFactory
{
    /// <param name="sceneObject">Shows the entity.</param>
    void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref);
}
