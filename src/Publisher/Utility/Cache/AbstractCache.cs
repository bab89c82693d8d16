using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Newtonsoft.Json;

namespace Marvet.Cache;

/// <summary>
/// Keeps what was fetched from the web as files, so that it is there at the next start, also without a connection. What is no longer as
/// it was stored counts as not there.
/// </summary>
public abstract class AbstractCache<T> : Component where T : class
{
    private const string Started = "[Cache] - ";

    /// <summary>Something has been fetched from an address and kept.</summary>
    public abstract event Action<string, T>? EventFileDownloaded;

    public bool ShowLogs { get; set; }

    /// <summary>The index is the truth while the game runs; its file follows.</summary>
    protected CacheWrapper CacheWrapperClass { get; private set; } = new();

    protected string CacheName { get; private set; } = "Default";

    /// <summary>The folder, with a slash at its end.</summary>
    public virtual string PathToCache => $"{World.System<Folders>().Cache}/{CacheName}/";

    public virtual string PathToCacheConfig => PathToCache + "cache.json";

    /// <summary>It makes its objects with <see cref="ObjectFromStream"/>, and from bytes only where that fails.</summary>
    protected virtual bool UseStream => false;

    /// <summary>Fetches something in the course of the next frames and keeps it.</summary>
    public virtual void DownloadToCache(string url, DateTime? expireDate = null) => StartRoutine(DownloadAndCache(url, expireDate));

    public abstract void AddToCache(string url, T cacheObject, DateTime? expireDate = null);

    public virtual bool TryGetCachedEntity(string url, [NotNullWhen(true)] out T? cacheObject)
    {
        cacheObject = Read(url) is { } bytes ? Streamed(bytes) ?? ObjectFromBytes(bytes) : null;
        return cacheObject is not null;
    }

    public virtual bool HasCached(string url)
    {
        if (Read(url) is null) return false;
        Tell($"File is cached: {url}");
        return true;
    }

    /// <summary>Whether it is there and has this very content.</summary>
    public virtual bool HasCached(string url, string hash) => Find(url)?.Obj!.Hash == hash && HasCached(url);

    /// <summary>Opens the cache of this name. Call it before anything else.</summary>
    public virtual void LoadCache(string cacheName)
    {
        CacheName = cacheName;
        Directory.CreateDirectory(PathToCache);
        if (!File.Exists(PathToCacheConfig)) return;
        try
        {
            CacheWrapperClass = JsonConvert.DeserializeObject<CacheWrapper>(File.ReadAllText(PathToCacheConfig)) ?? new();
            CacheWrapperClass.CachedFiles.RemoveAll(static pair => pair is not { Key: not null, Obj: not null });
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Started}Starting anew, the index can't be read: {error.Message}");
        }
    }

    public virtual void SaveCache() =>
        SafeFile.Write(PathToCacheConfig, Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(CacheWrapperClass)));

    /// <summary>Deletes what has expired.</summary>
    public virtual void CleanUpCache()
    {
        Tell("Cleaning up cache");
        var removed = CacheWrapperClass.CachedFiles.RemoveAll(pair =>
        {
            if (!HasExpired(pair.Obj!)) return false;
            Tell($"Deleting file {pair.Key} because file was expired!");
            File.Delete(GetCachedFile(pair.Key!));
            return true;
        });
        if (removed > 0) SaveCache();
    }

    /// <summary>The index on disk follows when it is saved the next time.</summary>
    public virtual void RemoveFromCache(string url)
    {
        Tell($"Deleting {url} from cache");
        if (Find(url) is not { } pair)
        {
            Tell($"Deleting {url} not found!");
            return;
        }
        File.Delete(GetCachedFile(url));
        CacheWrapperClass.CachedFiles.Remove(pair);
    }

    /// <summary>Deletes all that the index knows, and the index.</summary>
    public virtual void ClearCache()
    {
        Tell($"Clearing Cache | Deleting {CacheWrapperClass.CachedFiles.Count} entries");
        foreach (var pair in CacheWrapperClass.CachedFiles) File.Delete(GetCachedFile(pair.Key!));
        File.Delete(PathToCacheConfig);
        CacheWrapperClass = new();
    }

    /// <summary>Deletes every file of the folder.</summary>
    public void ClearCacheDirectory()
    {
        var files = Directory.GetFiles(PathToCache);
        Tell($"Clearing Cache | Deleting {files.Length} files.");
        foreach (var file in files) File.Delete(file);
        CacheWrapperClass = new();
    }

    public virtual List<CacheEntity> GetCachedEntities() => [.. CacheWrapperClass.CachedFiles.Select(pair => pair.Obj!)];

    /// <summary>Where something is kept, or would be.</summary>
    public virtual string GetCachedFile(string url) => PathToCache + GetUrlHash(url);

    /// <summary>The name of a file. Existing caches depend on it, so it must come out alike in every run and release.</summary>
    public virtual string GetUrlHash(string url)
    {
        int even = 5381, odd = 5381;
        var end = url.IndexOf('\0') is >= 0 and var zero ? zero : url.Length;
        for (var i = 0; i < end; i++)
        {
            ref var half = ref i % 2 == 0 ? ref even : ref odd;
            half = unchecked(half * 33) ^ url[i];
        }
        return unchecked(even + odd * 1566083941).ToString("X", CultureInfo.InvariantCulture);
    }

    public virtual string HashData(byte[] data) => Convert.ToHexStringLower(SHA256.HashData(data));

    /// <summary>Only ASCII: every other character counts as a question mark.</summary>
    public virtual string HashData(string data) => HashData(Encoding.ASCII.GetBytes(data));

    protected abstract IEnumerator DownloadAndCache(string url, DateTime? expireDate);

    /// <summary>Null if the bytes are none.</summary>
    protected abstract T? ObjectFromBytes(byte[] bytes);

    protected virtual T? ObjectFromStream(Stream stream) => throw new NotSupportedException("Loading from stream not supported!");

    protected virtual void AddToCache(string url, byte[] bytes, DateTime? expireDate, bool overwrite = false)
    {
        if (HasCached(url))
        {
            Tell(overwrite ? "File already cached, but overwrite is enabled!" : "File already cached! Not caching again!", LogType.Warning);
            if (!overwrite) return;
        }
        try
        {
            SafeFile.Write(GetCachedFile(url), bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{Started}Error while trying to write to cache: {error.Message}");
            return;
        }

        if (Find(url) is not { Obj: { } entity })
        {
            var now = new DateTimeOffset(World.Clock.UtcNow).ToUnixTimeSeconds();
            entity = new() { FileName = GetUrlHash(url), Url = url, CreationTimestamp = (int)now };
            CacheWrapperClass.CachedFiles.Add(new() { Key = url, Obj = entity });
        }
        entity.Hash = HashData(bytes);
        entity.ExpireDate = expireDate?.ToString("O", CultureInfo.InvariantCulture) ?? "";
        SaveCache();
    }

    private UrlEntityPair? Find(string url) => CacheWrapperClass.CachedFiles.Find(pair => pair.Key == url);

    /// <summary>Two addresses may share a file: the later one has it, as the digest tells.</summary>
    private byte[]? Read(string url)
    {
        if (Find(url) is not { Obj: { } entity } || !File.Exists(GetCachedFile(url))) return null;
        var bytes = File.ReadAllBytes(GetCachedFile(url));
        return HashData(bytes) == entity.Hash ? bytes : null;
    }

    private T? Streamed(byte[] bytes)
    {
        if (!UseStream) return null;
        try { return ObjectFromStream(new MemoryStream(bytes, writable: false)); }
        catch (Exception error)
        {
            Tell($"Reading bytes, since the stream failed: {error.Message}", LogType.Warning);
            return null;
        }
    }

    /// <summary>A date that nobody can read has passed.</summary>
    private bool HasExpired(CacheEntity entity) => !string.IsNullOrEmpty(entity.ExpireDate) &&
        !(DateTime.TryParse(entity.ExpireDate, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var date)
            && date.ToUniversalTime() > World.Clock.UtcNow);

    private void Tell(string text, LogType type = LogType.Log)
    {
        if (ShowLogs) Log.Write(new(type, Started + text));
    }
}
