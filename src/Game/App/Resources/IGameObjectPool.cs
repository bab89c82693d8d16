using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Hands out scene objects and takes them back, so that they need not be made anew.</summary>
public interface IGameObjectPool
{
    SceneObject GetPrefabInstance(string prefabName, Template prefab);

    /// <returns>None if there is no template of this name.</returns>
    SceneObject? GetPrefabInstance(string prefabName);

    void ReturnPrefabInstanceToPool(SceneObject prefabInstance);

    /// <summary>Those that come back from now on are destroyed.</summary>
    void DestroyPrefabPool(string prefabName);
}
