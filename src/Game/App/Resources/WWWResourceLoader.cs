/*
 * Fetches resources over HTTP, has ResourceHandling process them and publishes success or failure.
 * LoadResource queues a definition, OnUpdate starts queued ones while places are free, and Fetch
 * takes each through download, handling and message. Configure has to run before that, since
 * addresses are built on its base URL. Load fills the pack versions that FetchPack waits for.
 * Packs still being handled are listed in open, so that UnloadLoadedAssetBundles can stop them.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Fennic.App.Resources;

/// <summary>
/// Downloads files and packs from the content server, a few at a time. A pack stays on this machine until the server has another version.
/// </summary>
public sealed class WWWResourceLoader : Component, IResourceLoader, IGraphLoader
{
    public const string LowMemoryPreference = "low_memory_active";

    internal const string Platform = "Android";

    private const string LowMemorySuffix = ".low_memory";
    /// <summary>
    /// Retries come on top of the first attempt: left runs from 20 down to 0, which makes 21
    /// attempts.
    /// </summary>
    private const int MaxLoading = 3, Retries = 20;

    /// <summary>In seconds. Loading waits for some files, so a connection that falls silent must not hold them up for ever.</summary>
    private const double FilePatience = 30;

    /// <summary>In seconds. By then the list of the packs' versions is there, or it won't come.</summary>
    private const double VersionsPatience = 60;

    private readonly Queue<ResourceDefinition> queue = [];
    private readonly List<Routine> loading = [];
    /// <summary>
    /// An entry goes when its handling ends or when UnloadLoadedAssetBundles clears the list.
    /// </summary>
    private readonly List<(ResourceDefinition Definition, Bundle Pack, Routine Handling)> open = [];
    /// <summary>
    /// Null until Load has run, which is what CrcsLoaded tests.
    /// </summary>
    private Dictionary<string, AssetBundleCrcInfo>? bundleCrcs;
    private string baseUrl = "";
    private bool allInitialized;

    /// <summary>The versions of the packs are known.</summary>
    public bool CrcsLoaded => bundleCrcs is not null;

    public AssetConfig AssetConfig { get; private set; }

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public void Configure(IConfig config, AssetConfig assetConfig)
    {
        AssetConfig = assetConfig;
        baseUrl = config.GetValue("cdn/baseurl") ?? "";
        Bus.Subscribe<AllInitializedMessage>(_ => allInitialized = true);
    }

    /// <summary>
    /// Expects the name with '_' in place of '/'. Without the list or the name, the result is a
    /// default value whose Hash is null.
    /// </summary>
    public AssetBundleCrcInfo GetCrcInfo(string assetBundleName) => bundleCrcs?.GetValueOrDefault(assetBundleName) ?? default;

    /// <summary>
    /// A pack named "a/b" gets the key "a_b". Two packs with the same key make ToDictionary throw,
    /// and the former list then stays in place.
    /// </summary>
    public void Load(IGraphSerializer node) => bundleCrcs = node.GetChildNodes("assetBundle")
        .Select(static pack => new AssetBundleCrcInfo(pack.GetAttribute("name", ""), pack.GetAttribute("hash", "")))
        .ToDictionary(static pack => pack.Name.Replace('/', '_'));

    public void LoadResource(ResourceDefinition definition)
    {
        definition.State = ResourceState.Loading;
        // These start at once and don't count towards MaxLoading.
        if (definition.Type == "sound" || definition.SkipQueue) StartRoutine(Fetch(definition));
        else queue.Enqueue(definition);
    }

    /// <summary>Closes the packs that are being read. What has been taken out of them stays, and they can be asked for again.</summary>
    public void UnloadLoadedAssetBundles()
    {
        foreach (var (definition, pack, handling) in open)
        {
            // Stopped before the pack is disposed of, so that no handler goes on reading from a
            // closed pack.
            handling.Stop();
            pack.Dispose();
            // This state keeps Fetch from publishing either message, should it go on afterwards.
            definition.State = ResourceState.Unloaded;
        }
        open.Clear();
    }

    /// <summary>
    /// Text that can't be read as a boolean counts as false.
    /// </summary>
    public static bool IsLowOnMemory(Preferences preferences) => bool.TryParse(preferences.Text(LowMemoryPreference), out var low) && low;

    protected override void OnUpdate(float seconds)
    {
        // Finished routines go first, so their places are filled in the same frame. A place is
        // held during handling too, not just during the download.
        loading.RemoveAll(static routine => routine.Done);
        while (loading.Count < MaxLoading && queue.TryDequeue(out var next)) loading.Add(StartRoutine(Fetch(next)));
    }

    private IEnumerator Fetch(ResourceDefinition definition)
    {
        var step = $"resource_{definition.Name}";
        // Read once, so that a step announced on the loading screen is also finished there if
        // initialization ends during the download.
        var shown = !allInitialized;
        if (shown) Bus.Publish(new UpdateLoadingScreenMessage(step, this));
        var download = new Download(AddressOf(definition.Location));
        yield return definition.IsAssetBundle ? FetchPack(definition, download) : FetchFile(download);
        // Sent after a failed download as well, or the step would stay unfinished. Handling is not
        // part of the step.
        if (shown) Bus.Publish(new UpdateLoadingScreenMessage(step, this, finished: true));

        if (download.Data is { } data) yield return Handle(definition, data);
        else
        {
            definition.State = ResourceState.Failed;
            ServiceLocator.GetService<ErrorLogger>()
                .LogAssetLoadingError(definition.Name, download.Address, download.Version, download.Error);
        }
        // The state decides, not the download, because handling can fail too.
        if (definition.State == ResourceState.Failed) Bus.Publish(new LoadResourceFailedMessage(this, definition));
        else if (definition.State != ResourceState.Unloaded) Bus.Publish(new LoadResourceSucceededMessage(this, definition));
    }

    private IEnumerator Handle(ResourceDefinition definition, object data)
    {
        var handling = StartRoutine(ResourceHandling.Handle(definition, data));
        // If handling is done by now, ResourceHandling has already disposed of the pack and there
        // is nothing left to stop.
        if (data is Bundle pack && !handling.Done) open.Add((definition, pack, handling));
        yield return handling;
        open.RemoveAll(entry => entry.Handling == handling);
    }

    private IEnumerator FetchFile(Download download)
    {
        // An unreachable server uses up no attempt, so this can wait as long as the connection is
        // gone. Other errors are retried without a pause.
        for (var left = Retries; download.Data is null && left >= 0;)
        {
            var call = World.System<Http>().Send(new HttpCall(download.Address) { Patience = FilePatience });
            yield return Wait.Until(() => call.Done);
            if (call.Error is null) download.Data = call.Bytes;
            else download.Error = call.Error;
            // Without a connection there is nothing to do but to wait for one.
            if (call.Unreachable) yield return Wait.RealSeconds(1);
            else left--;
        }
    }

    private IEnumerator FetchPack(ResourceDefinition definition, Download download)
    {
        var patience = World.Clock.RealTime + VersionsPatience;
        // If the list hasn't come after 60 seconds, loading goes on with an empty version instead
        // of holding its place in the queue for ever.
        yield return Wait.Until(() => CrcsLoaded || World.Clock.RealTime > patience);
        // Both the definition and the player's preference must ask for the low-memory pack.
        var small = definition.LowMem && IsLowOnMemory(World.System<Preferences>());
        var suffix = small ? LowMemorySuffix : "";
        var name = download.Address[(download.Address.LastIndexOf('/') + 1)..] + suffix;
        // Takes what follows the last placeholder, or the whole location if there is none.
        // "{0}/{1}/objects/trees" gives "objects/trees", whose version is looked up as
        // "objects_trees"; with the hash "ab12" the address of the normal pack ends in
        // "objects/trees.ab12".
        var place = definition.Location[(definition.Location.LastIndexOf('}') + 1)..].TrimStart('/');
        download.Version = GetCrcInfo(place.Replace('/', '_') + suffix).Hash ?? "";
        download.Address += $"{suffix}{suffix}.{download.Version}";

        var bundles = World.System<Bundles>();
        // Unlike in FetchFile, each failure counts, whatever its cause, and is followed by a
        // second's wait, so giving up takes at least 21 seconds.
        for (var left = Retries; download.Data is null && left >= 0; left--)
        {
            var load = bundles.Load(download.Address, name, download.Version);
            yield return Wait.Until(() => load.Done);
            (download.Data, download.Error) = (load.Bundle, load.Error ?? "");
            // Other versions are given up only once this one has loaded.
            if (load.Bundle is null) yield return Wait.RealSeconds(1);
            else bundles.KeepOnly(name, download.Version);
        }
    }

    /// <summary>"{0}" in a location stands for the platform, "{1}" for the version of its packs.</summary>
    private string AddressOf(string location)
    {
        // An unknown version becomes empty text. Slashes are trimmed where the parts meet: "cdn/"
        // and "/{0}/a" give "cdn/Android/a".
        var version = Bootstrap.crcFileVersion.GetValueOrDefault(Platform, "");
        return $"{baseUrl.TrimEnd('/')}/{location.Replace("{0}", Platform).Replace("{1}", version).TrimStart('/')}";
    }

    /// <summary>What is being fetched, and what has become of it.</summary>
    private sealed class Download(string address)
    {
        public string Address { get; set; } = address;
        public string Version { get; set; } = "";
        /// <summary>
        /// A byte array for a file, a Bundle for a pack. It stays null until an attempt succeeds,
        /// which ends the retry loops and tells Fetch that there is something to handle.
        /// </summary>
        public object? Data { get; set; }
        public string Error { get; set; } = "";
    }
}
