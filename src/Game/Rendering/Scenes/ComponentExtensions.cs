using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Ways to a component that objects don't have by themselves.</summary>
public static class ComponentExtensions
{
    /// <summary>The one that it has, or else a new one.</summary>
    public static T AddNonExistingComponent<T>(this SceneObject thing) where T : Component, new() => thing.Find<T>() ?? thing.Add<T>();

    /// <summary>The nearest above its object; that itself doesn't count.</summary>
    public static T? GetComponentInParents<T>(this Component component) where T : class => component.Object.Parent?.FindAbove<T>();
}
