using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>Finds things among the objects of a scene, and their places.</summary>
public static class TransformExtensions
{
    /// <summary>The first one of a name, depth first and beginning with the object itself.</summary>
    public static SceneObject? FindObjectInChildren(this SceneObject thing, string id) => thing.Name == id
        ? thing
        : thing.Children.Select(child => child.FindObjectInChildren(id)).FirstOrDefault(static found => found is not null);

    /// <summary>Its place below an object above it, as if nothing between them were turned or scaled.</summary>
    public static Vector3 GetPositionLocalToRoot(this SceneObject thing, SceneObject? root) =>
        thing.Transform.LocalPosition + (thing.Parent is { } parent && parent != root ? parent.GetPositionLocalToRoot(root) : default);
}
