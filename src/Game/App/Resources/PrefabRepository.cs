using System.Collections;
using System.Diagnostics;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.App.Resources;

/// <summary>The templates of scene objects that have been loaded, and the names of those that are wanted.</summary>
public sealed class PrefabRepository(IMessageBus messageBus) : Definitions<string, Template>
{
    /// <summary>Seconds of a frame that may go into reading.</summary>
    private const double Patience = 0.003;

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

    public IEnumerator OnAssetBundleLoaded(Bundle bundle, string resourcePack) => TakeRequested(bundle.Text, resourcePack);

    /// <summary>Reads all templates that are wanted from a pack, a few in each frame.</summary>
    /// <param name="read">Gives the text of a template by its name.</param>
    public IEnumerator TakeRequested(Func<string, string?> read, string resourcePack)
    {
        var start = Stopwatch.GetTimestamp();
        while (requested.GetValueOrDefault(resourcePack)?.FirstOrDefault() is { } name)
        {
            Add(name, read(name) is { } text ? Parse(name, text) : null, resourcePack);
            if (Stopwatch.GetElapsedTime(start).TotalSeconds < Patience) continue;
            yield return null;
            start = Stopwatch.GetTimestamp();
        }
    }

    /// <summary>One that is wrong is missing, and the others of its pack are there.</summary>
    private static Template? Parse(string name, string text)
    {
        try { return Template.Parse(name, text); }
        catch (ContentException error)
        {
            Log.Warning(error.Message);
            return null;
        }
    }
}
