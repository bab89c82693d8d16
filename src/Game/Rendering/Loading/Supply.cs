using Halvorn.Core.Resources;

namespace Halvorn.Fennic.Rendering.Loading;

/// <summary>Hands out what a repository holds, at once or as soon as its pack has been loaded.</summary>
/// <param name="request">Tells the repository what is wanted from which pack.</param>
internal sealed class Supply<T>(Definitions<string, T> repository, Action<string, string> request, ResourcePacks packs)
{
    private readonly Dictionary<string, List<Action<T>>> waiting = [];

    /// <param name="use">Called with what was asked for. It has to see for itself whether it is still needed.</param>
    public void Get(string name, string pack, Action<T> use)
    {
        if (repository.Contains(name, out var found)) use(found);
        else if (pack != "")
        {
            if (!waiting.TryGetValue(name, out var others)) waiting[name] = others = [];
            others.Add(use);
            request(name, pack);
            packs.Ask(pack);
        }
    }

    /// <summary>Something has arrived in the repository.</summary>
    public void Deliver(string name)
    {
        if (!waiting.Remove(name, out var users)) return;
        var found = repository.GetEntry(name);
        foreach (var use in users) use(found);
    }

    /// <summary>It won't come, and those who wait for it have been told.</summary>
    public void Forget(string name) => waiting.Remove(name);

    public void Clear() => waiting.Clear();
}
