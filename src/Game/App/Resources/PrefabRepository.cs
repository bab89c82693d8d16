using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;

namespace Halvorn.Fennic.App.Resources;

/// <summary>The templates of scene objects that have been loaded, and the names of those that are wanted.</summary>
public sealed class PrefabRepository(IMessageBus messageBus) : Definitions<string, Template>
{
    private readonly Dictionary<string, HashSet<string>> requested = [];

    /// <summary>Notes that a template is wanted from a pack.</summary>
    public void RequestPrefab(string p, string resourcePack)
    {
        if (!requested.TryGetValue(resourcePack, out var names)) requested[resourcePack] = names = [];
        names.Add(p);
    }

    /// <param name="p">By which it is found.</param>
    /// <param name="prefab">None if the pack has no such template.</param>
    /// <param name="resourcePack">From which it comes.</param>
    public void Add(string p, Template? prefab, string resourcePack)
    {
        if (requested.TryGetValue(resourcePack, out var names)) names.Remove(p);
        if (prefab is null) return;
        AddDefinition(p, prefab);
        messageBus.Publish(new ResourceMessage(this, p));
    }

    /// <summary>Takes out what is wanted, one template a frame.</summary>
    public IEnumerator OnAssetBundleLoaded(Bundle bundle, string resourcePack)
    {
        while (requested.GetValueOrDefault(resourcePack)?.FirstOrDefault() is { } name)
        {
            Add(name, bundle.Text(name) is { } text ? Template.Parse(name, text) : null, resourcePack);
            yield return null;
        }
    }
}
