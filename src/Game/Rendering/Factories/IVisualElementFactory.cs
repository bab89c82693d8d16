using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Makes what is seen from templates.</summary>
public interface IVisualElementFactory
{
    /// <summary>Puts one below an object, now or when it has been loaded.</summary>
    /// <param name="spriteName">The template.</param>
    void CreateVisualElement(SceneObject sceneObject, GameObjectComponentRef componentref, string spriteName, GameEntity entity);
}
