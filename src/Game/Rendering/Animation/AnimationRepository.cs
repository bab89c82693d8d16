using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Resources;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Loading;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>
/// Knows the clips of all that moves. Figures have those of their body plans. Other clips are files that the manifests list; they are read
/// when they are first needed, and forgotten when nobody has played them for a while.
/// </summary>
public sealed class AnimationRepository : Definitions<string, AnimationResourceProvider>, IGraphLoader, IResourceTypeHandler, IUpdatable
{
    private const float SweepEvery = 30;

    private readonly Dictionary<string, AnimationDef> animationDefs = [];
    private readonly List<Request> requests = [];
    private readonly IResourceManager resources;
    private readonly ResourcePacks packs;
    private float sinceSweep;

    public AnimationRepository(IResourceManager resources)
    {
        this.resources = resources;
        packs = new ResourcePacks(resources, giveUp: pack => Answer(pack, static _ => null));
    }

    /// <param name="baseName">The figure or the kind of thing.</param>
    public IAnimationResourceProvider GetAnimationResourceProvider(string baseName)
    {
        if (Contains(baseName, out var provider)) return provider;
        AddDefinition(baseName, provider = new(this, baseName, World.Current.System<ModelStore>().Figures.FindRepertoire(baseName)));
        return provider;
    }

    public AnimationDef? FindAnimationDef(string key) => animationDefs.GetValueOrDefault(key);

    /// <summary>Has a clip read. One that no manifest lists may be a resource by itself.</summary>
    /// <returns>False if it is nowhere; otherwise its provider is answered later, whatever happens.</returns>
    public bool LoadAnimation(string baseName, string name)
    {
        var key = baseName == "" ? name : $"{baseName}_{name}";
        if ((FindAnimationDef(key)?.Bundle ?? resources.GetResourceDefinition(key)?.Name) is not { } pack) return false;
        requests.Add(new(pack, (AnimationResourceProvider)GetAnimationResourceProvider(baseName), name));
        packs.Ask(pack);
        return true;
    }

    /// <summary>Reads which resource has which clip. The first one of a name counts.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var animation in node.GetChildNodes("animation"))
        {
            var definition = new AnimationDef(animation.GetAttribute("name", ""), animation.GetAttribute("bundle", ""));
            animationDefs.TryAdd(definition.Name, definition);
        }
    }

    public IEnumerator Handle(ResourceDefinition definition, object data)
    {
        Answer(definition.Name, name => Read(name, definition.Name, data switch
        {
            Bundle pack => pack.Bytes(name),
            Dictionary<string, byte[]> files => files.FirstOrDefault(file => Path.GetFileNameWithoutExtension(file.Key) == name).Value,
            _ => data as byte[],
        }));
        // It is opened again for what else is wanted of it.
        definition.State = ResourceState.LoadedUnloaded;
        yield break;
    }

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        packs.Update(World.Current.Clock.RealTime);
        if ((sinceSweep += dtime) <= SweepEvery) return true;
        sinceSweep = 0;
        foreach (var provider in GetEntries())
            if (provider.UnloadUnusedAnimations()) break;
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    private void Answer(string pack, Func<string, Clip?> find)
    {
        var due = requests.FindAll(request => request.Pack == pack);
        requests.RemoveAll(due.Contains);
        foreach (var (_, provider, name) in due) provider.AddAnimation(name, find(name));
    }

    private static Clip? Read(string name, string pack, byte[]? file)
    {
        try
        {
            if (file is not null) return ClipFile.Read(name, file);
            Log.Missing($"\"{name}\" is missing in the pack \"{pack}\".");
        }
        catch (FormatException error) { Log.Missing($"The clip \"{name}\" of \"{pack}\" can't be read: {error.Message}"); }
        return null;
    }

    private sealed record Request(string Pack, AnimationResourceProvider Provider, string Name);
}
