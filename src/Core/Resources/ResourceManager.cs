/*
 * Keeps resource definitions by name and joins each with the loader and type handler that it
 * names. Load fills the table from a manifest section, and LoadResource passes an entry on unless
 * it is loading or loaded. A request may come before its definition: the name is remembered, and
 * Load serves it once the definition arrives. Loaders and handlers must be registered before a
 * definition that needs them is requested, as a missing one throws.
 */
namespace Halvorn.Core.Resources;

/// <summary>Reads the resources of the manifests, and has them loaded by the loader and for the type that each names.</summary>
public sealed class ResourceManager : IGraphLoader, IResourceManager
{
    private readonly Dictionary<string, ResourceDefinition> resources = [];
    private readonly Dictionary<string, IResourceLoader> loaders = [];
    private readonly Dictionary<string, IResourceTypeHandler> typeHandlers = [];
    private readonly HashSet<string> unknownRequestedResources = [];

    /// <summary>
    /// A failed preload counts as done, and an empty table gives true.
    /// </summary>
    public bool IsPreloadDone => resources.Values.All(static definition =>
        !definition.Preload || definition.State is ResourceState.Loaded or ResourceState.LoadedUnloaded or ResourceState.Failed);

    public void Load(IGraphSerializer node)
    {
        foreach (var entry in node.GetChildNodes("resource"))
        {
            var definition = Read(entry);
            resources[definition.Name] = definition;
            // Remove comes first because || stops at true: the other way round, a preloaded name
            // would stay in the set. The definition must be stored by now, since LoadResource
            // looks it up by name.
            if (unknownRequestedResources.Remove(definition.Name) || definition.Preload) LoadResource(definition.Name);
        }
    }

    public ResourceDefinition? GetResourceDefinition(string name)
    {
        if (!resources.TryGetValue(name, out var definition)) return null;
        // Looked up at each call, so a handler that replaces another takes effect on the next one.
        definition.TypeHandler = typeHandlers[definition.Type];
        return definition;
    }

    /// <summary>
    /// True also for an unknown name, whose request then waits for Load. A Failed or LoadedUnloaded
    /// resource goes to its loader again.
    /// </summary>
    public bool LoadResource(string name)
    {
        if (GetResourceDefinition(name) is not { } definition)
        {
            unknownRequestedResources.Add(name);
            return true;
        }
        if (definition.State is ResourceState.Loading or ResourceState.Loaded) return false;
        loaders[definition.Loader].LoadResource(definition);
        return true;
    }

    public void AddResourceLoader(string loaderName, IResourceLoader loader) => loaders[loaderName] = loader;

    public void AddResourceTypeHandler(string type, IResourceTypeHandler handler) => typeHandlers[type] = handler;

    private static ResourceDefinition Read(IGraphSerializer entry)
    {
        var name = Text("name", Text("url"));
        return new()
        {
            Base = entry.HasAttribute("base") ? Text("base") : null,
            Name = name,
            Loader = Text("loader"),
            // Things that are strewn over the ground share one sheet with many pictures.
            Type = name.Contains("scatter") ? "multispriteSpritesheet" : Text("type"),
            Location = Text("url"),
            Preload = Flag("preload"),
            IsAssetBundle = Flag("assetbundle"),
            LowMem = Flag("lowmem"),
            ResourceSuffix = Text("suffix"),
            SkipQueue = Flag("skipQueue"),
            EditorLocation = Text("editorurl"),
        };

        string Text(string attribute, string missing = "") => entry.GetAttribute(attribute, missing);
        // bool.Parse ignores case, but "1" or an empty attribute throws FormatException.
        bool Flag(string attribute) => bool.Parse(Text(attribute, "false"));
    }
}
