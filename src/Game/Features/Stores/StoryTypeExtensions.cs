using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>What the kinds of stores are called in texts and icons.</summary>
public static class StoryTypeExtensions
{
    /// <summary>How it is written in the keys of texts, and to the server.</summary>
    public static string GetKey(this StoreType storeType) => storeType.ToString().ToLowerInvariant();

    public static string GetIconName(this StoreType storeType) => storeType switch
    {
        StoreType.Drink => "icon_store_type_drink",
        StoreType.Ice => "icon_store_type_ice",
        StoreType.Snack => "icon_store_type_snack",
        _ => "icon_store_type_souvenir",
    };
}
