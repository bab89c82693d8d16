/*
 * Picks the icon for a type of store; a type other than drink, ice or snack gets the souvenir
 * icon.
 */
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Buildings;

public static class StoryTypeExtensions
{
    public static string GetIconName(this StoreType storeType) => storeType switch
    {
        StoreType.Drink => "icon_store_type_drink",
        StoreType.Ice => "icon_store_type_ice",
        StoreType.Snack => "icon_store_type_snack",
        _ => "icon_store_type_souvenir",
    };
}
