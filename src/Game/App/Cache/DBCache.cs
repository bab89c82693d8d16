using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Errors;

namespace Halvorn.Fennic.App.Cache;

/// <summary>
/// The game's cache for tables and pictures of the server. It writes once the game is loaded, so that nobody waits for the disk.
/// </summary>
public sealed class DBCache : Component
{
    private Routine? writing;

    public static DBCache? Instance { get; private set; }

    /// <summary>Otherwise the server is asked for everything at each start.</summary>
    public bool CacheEnabled { get; set; } = true;

    /// <summary>What has come during the start is written as soon as the game is loaded.</summary>
    public bool Autowrite { get; set; } = true;

    public GenericCache CacheHandler { get; } = new();

    /// <summary>What lies on the disk may be used.</summary>
    public bool CacheValid => CacheEnabled && CacheHandler.CheckVersion();

    public bool CacheIsBusy => IsWriting || CacheHandler.HasEntriesToWrite;

    private bool IsWriting => writing is { Done: false };

    public bool CachingEnabled() => CacheEnabled;

    /// <param name="table">The server's method, or one of <see cref="GenericCacheTables"/>.</param>
    /// <param name="identifier">Tells the values of a table apart.</param>
    /// <returns>None if the server has to be asked.</returns>
    public T? Fetch<T>(string table, string identifier = "") where T : class =>
        DBCacheConfig.IsCached(table) && CacheValid ? CacheHandler.Fetch<T>(table, identifier) : null;

    /// <summary>Keeps a value for the next start, if its table may be kept.</summary>
    public void Insert(string table, object value, string identifier = "")
    {
        if (CacheEnabled && DBCacheConfig.IsCached(table)) CacheHandler.Insert(table, value, identifier);
    }

    /// <summary>Begins to write what waits.</summary>
    public void WriteCache()
    {
        if (CacheHandler.HasEntriesToWrite && !IsWriting) writing = StartRoutine(CacheHandler.WriteCacheAsync());
    }

    /// <summary>The same, also if it is at work already.</summary>
    public void ForceWrite()
    {
        StopRoutine(writing);
        WriteCache();
    }

    public void ClearCache() => CacheHandler.ClearCache();

    protected override void OnCreate() => Instance = this;

    protected override void OnStart()
    {
        ServiceLocator.GetService<IMessageBus>().Subscribe<AllInitializedMessage>(_ =>
        {
            if (Autowrite) WriteCache();
        });
        var main = World.System<MainThread>();
        // Templates are read on other threads.
        CacheHandler.OnCacheReadError += (error, value) => main.Post(() => Report("cacheReadError", "CacheReadError", error, value));
        CacheHandler.OnCacheWriteError += static (error, value) => Report("cacheWriteError", "CacheWriteError", error, value);
    }

    protected override void OnDestroy() => Instance = null;

    private static void Report(string what, string type, Exception error, string value) => ServiceLocator.GetService<ErrorLogger>()
        .LogWarning($"{what} for: {value} \n exception:{error.Message} \n stacktrace:{error.StackTrace}", type);
}
