using Halvorn.Engine.Scene;

namespace Marvet.Extensions;

/// <summary>What hangs directly below an object.</summary>
public static class TransformExtension
{
    public static bool ContainsChild(this SceneObject parent, SceneObject child) => child.Parent == parent;

    /// <summary>Those that are switched on themselves, whatever is above them.</summary>
    public static int ActiveChildCount(this SceneObject parent) => parent.Children.Count(static child => child.ActiveSelf);
}
