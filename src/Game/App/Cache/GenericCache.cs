using System.Collections;
using System.Security.Cryptography;
using System.Text;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;

namespace Halvorn.Fennic.App.Cache;

/// <summary>
/// Keeps what the server has sent on the disk, so that the next start need not ask for it: a folder for each table, a sealed file of JSON
/// for each value. All of it counts only as long as the game's version and the server's content stay the same.
/// </summary>
public sealed class GenericCache
{
    public const string VersionPlayerprefsKey = "GENERIC_DBCache_", GameVersionKey = "LastGameVersionCached";

    public const string CacheFoltername = "DataCache";

    /// <summary>The server's content is the same if its key differs by less.</summary>
    private const int CacheTolerance = 10;

    private readonly string folder = Path.Combine(World.Current.System<Folders>().Cache, CacheFoltername);
    private readonly Queue<CacheEntry> waiting = [];
    private bool? valid;

    /// <summary>Hears of an error and which value it concerns, as "table/identifier".</summary>
    public event Action<Exception, string>? OnCacheReadError, OnCacheWriteError;

    /// <summary>Nothing waits any more, written or not.</summary>
    public event Action? OnCacheWriteFinished;

    /// <summary>Stands for the server's present content.</summary>
    public int CacheVersionKey
    {
        get;
        set => (field, valid) = (value, null);
    }

    public bool HasEntriesToWrite => waiting.Count > 0;

    private static Preferences Preferences => World.Current.System<Preferences>();

    /// <summary>Notes a value, which is written later.</summary>
    public void Insert(string table, object value, string identifier) => waiting.Enqueue(new(table, identifier, value));

    /// <returns>None if it isn't there or can't be read.</returns>
    public T? Fetch<T>(string table, string identifier) where T : class
    {
        var file = FileOf(table, identifier);
        if (!File.Exists(file)) return null;
        try { return RemoteServices.Converter.DeserializeObject<T>(Encoding.UTF8.GetString(SealedFile.Read(file))); }
        catch (Exception error)
        {
            OnCacheReadError?.Invoke(error, $"{table}/{identifier}");
            return null;
        }
    }

    /// <summary>Hands over the one value of a table, as something that comes from the disk.</summary>
    /// <returns>False if the server has to be asked.</returns>
    public bool UseCache<T>(Action<T, bool> callback, string table) where T : class
    {
        if (!CheckVersion() || Fetch<T>(table, "") is not { } value) return false;
        callback(value, true);
        return true;
    }

    /// <summary>Whether what is on the disk still counts. If not, it is removed.</summary>
    public bool CheckVersion()
    {
        if (valid is { } known) return known;
        valid = Preferences.Has(VersionPlayerprefsKey) && Preferences.Text(GameVersionKey) == Bootstrap.GameVersion
            && Math.Abs((long)Preferences.Whole(VersionPlayerprefsKey) - CacheVersionKey) < CacheTolerance;
        if (!valid.Value) ClearCache();
        return valid.Value;
    }

    /// <summary>Writes one value a frame. After an error the rest is dropped: the server has it.</summary>
    public IEnumerator WriteCacheAsync()
    {
        var whole = true;
        while (whole && waiting.TryDequeue(out var entry))
        {
            whole = Write(entry);
            yield return null;
        }
        waiting.Clear();
        if (whole) SetVersion();
        OnCacheWriteFinished?.Invoke();
    }

    /// <summary>The same, all in this frame.</summary>
    public void WriteCacheNow()
    {
        for (var steps = WriteCacheAsync(); steps.MoveNext();) { }
    }

    /// <summary>What lies on the disk counts for this game and this content.</summary>
    public void SetVersion()
    {
        Preferences.Set(VersionPlayerprefsKey, CacheVersionKey);
        Preferences.Set(GameVersionKey, Bootstrap.GameVersion);
        Preferences.Save();
    }

    public void ClearCacheTable(string table) => Remove(Path.Combine(folder, table));

    public void ClearCache()
    {
        // Without a version, nothing counts that can't be removed.
        Preferences.Delete(VersionPlayerprefsKey);
        Remove(folder);
    }

    private static void Remove(string path)
    {
        try
        {
            if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    private bool Write(CacheEntry entry)
    {
        try
        {
            var text = RemoteServices.Converter.SerializeObject(entry.Content);
            SealedFile.Write(FileOf(entry.Table, entry.Identifier), Encoding.UTF8.GetBytes(text));
            return true;
        }
        catch (Exception error)
        {
            OnCacheWriteError?.Invoke(error, $"{entry.Table}/{entry.Identifier}");
            return false;
        }
    }

    /// <summary>Identifiers such as addresses can't name files.</summary>
    private string FileOf(string table, string identifier) =>
        Path.Combine(folder, table, $"{Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(identifier)))}.json");
}
