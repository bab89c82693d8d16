/*
 * Keeps a stack of inactive scene objects for each prefab name, under one shared container.
 * GetPrefabInstance creates the stack on first use and pops from it before it makes a new object.
 * ReturnPrefabInstanceToPool finds the stack again by the object's Name, so a borrower must not
 * rename what it got.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Resources;

/// <inheritdoc cref="IGameObjectPool"/>
public sealed class GameObjectPool(PrefabRepository prefabs) : IGameObjectPool
{
    private readonly Dictionary<string, Stack<SceneObject>> pools = [];
    private readonly HashSet<SceneObject> resting = [];
    private readonly SceneObject container = World.Current.Create("GOPool");

    public SceneObject? GetPrefabInstance(string prefabName)
    {
        if (prefabs.Contains(prefabName, out var prefab)) return GetPrefabInstance(prefabName, prefab);
        var file = $"objects/{prefabName}";
        return Template.Exists(file) ? GetPrefabInstance(prefabName, Template.Load(file)) : null;
    }

    public SceneObject GetPrefabInstance(string prefabName, Template prefab)
    {
        if (!pools.TryGetValue(prefabName, out var pool)) pools[prefabName] = pool = [];
        while (pool.TryPop(out var kept))
        {
            resting.Remove(kept);
            // An object destroyed while it rested is dropped, and the next one is tried.
            if (!kept.Exists()) continue;
            kept.ActiveSelf = true;
            return kept;
        }
        var made = prefab.Create(container);
        made.Name = prefabName;
        return made;
    }

    public void ReturnPrefabInstanceToPool(SceneObject prefabInstance)
    {
        // What came back twice would be handed out twice.
        if (resting.Contains(prefabInstance)) return;
        prefabInstance.ActiveSelf = false;
        prefabInstance.MoveTo(container, keepPlace: false);
        // After DestroyPrefabPool there is no stack for the name until somebody asks for it again;
        // what comes back in between is destroyed.
        if (pools.TryGetValue(prefabInstance.Name, out var pool))
        {
            pool.Push(prefabInstance);
            resting.Add(prefabInstance);
        }
        else prefabInstance.Destroy();
    }

    public void DestroyPrefabPool(string prefabName)
    {
        if (pools.Remove(prefabName, out var pool)) resting.ExceptWith(pool);
    }
}
