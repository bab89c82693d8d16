using Halvorn.Engine.Scene;

namespace Marvet.Extensions;

/// <summary>Layers of objects.</summary>
public static class SceneObjectExtension
{
    public static void SetLayerRecursively(this SceneObject? thing, int newLayer) => thing?.SetLayer(newLayer);
}
