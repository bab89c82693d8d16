using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Cache;

/// <summary>Says which tables may be kept on the disk.</summary>
public sealed class DBCacheConfig : Component
{
    private static readonly string[] SameForAll =
    [
        "getBuyOptions", "getExtensions", "getGameConstantsTable", "getGamePrototypes", "getPaymentPrototypes", "getLevels", "getProducts",
        "getTaskData", "getTips", GenericCacheTables.LOCA, GenericCacheTables.TEXTURES,
    ];

    public static DBCacheConfig? Instance { get; private set; }

    public static IEnumerable<string> Tables => SameForAll.Except(Instance?.ExcludeTables ?? []);

    /// <summary>Only what is known to stay the same for all players is kept; without the filter, everything.</summary>
    public bool FilterEnabled { get; set; } = true;

    public List<string> ExcludeTables { get; set; } = [];

    public static bool IsCached(string table) => Instance is { FilterEnabled: false } || Tables.Contains(table);

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy() => Instance = null;
}
