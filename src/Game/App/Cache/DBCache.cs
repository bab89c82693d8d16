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
    private static readonly string[] Tables =
    [
        "getBuyOptions", "getExtensions", "getGameConstantsTable", "getGamePrototypes", "getPaymentPrototypes", "getLevels", "getProducts",
        "getTaskData", "getTips", GenericCacheTables.LOCA, GenericCacheTables.TEXTURES,
    ];

    private readonly GenericCache cache = new();
    private Routine? writing;

    public static DBCache? Instance { get; private set; }

    /// <summary>Otherwise the server is asked for everything at each start.</summary>
    public bool CacheEnabled { get; set; } = true;

    /// <summary>Only what is known to stay the same for all players is kept; without the filter, everything.</summary>
    public bool FilterEnabled { get; set; } = true;

    public List<string> ExcludeTables { get; set; } = [];

    /// <summary>Stands for the server's present content. What was kept of another one doesn't count.</summary>
    public int CacheVersionKey
    {
        set => cache.CacheVersionKey = value;
    }

    /// <param name="table">The server's method, or one of <see cref="GenericCacheTables"/>.</param>
    /// <param name="identifier">Tells the values of a table apart.</param>
    /// <returns>None if the server has to be asked.</returns>
    public T? Fetch<T>(string table, string identifier = "") where T : class =>
        IsCached(table) && cache.CheckVersion() ? cache.Fetch<T>(table, identifier) : null;

    /// <summary>Keeps a value for the next start, if its table may be kept.</summary>
    public void Insert(string table, object value, string identifier = "")
    {
        if (IsCached(table)) cache.Insert(table, value, identifier);
    }

    /// <summary>Begins to write what waits.</summary>
    public void WriteCache()
    {
        if (cache.HasEntriesToWrite && writing is null or { Done: true }) writing = StartRoutine(cache.WriteCacheAsync());
    }

    public void ClearCache() => cache.ClearCache();

    protected override void OnCreate() => Instance = this;

    protected override void OnStart()
    {
        ServiceLocator.GetService<IMessageBus>().Subscribe<AllInitializedMessage>(_ => WriteCache());
        cache.OnCacheReadError += static (error, value) => Report("cacheReadError", "CacheReadError", error, value);
        cache.OnCacheWriteError += static (error, value) => Report("cacheWriteError", "CacheWriteError", error, value);
    }

    protected override void OnDestroy() => Instance = null;

    private static void Report(string what, string type, Exception error, string value) => ServiceLocator.GetService<ErrorLogger>()
        .LogWarning($"{what} for: {value} \n exception:{error.Message} \n stacktrace:{error.StackTrace}", type);

    private bool IsCached(string table) => CacheEnabled && (!FilterEnabled || Tables.Contains(table) && !ExcludeTables.Contains(table));
}
