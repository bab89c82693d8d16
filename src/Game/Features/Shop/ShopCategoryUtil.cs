/*
 * Maps shop categories to their text keys and icon names, and maps enclosure, decoration and
 * building types to the category they are listed under. Both names are built from the lower-case
 * enum name, so renaming an enum member also changes the text key and the icon that are looked up.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Names the categories, and says which one a kind of thing belongs to.</summary>
public static class ShopCategoryUtil
{
    /// <summary>
    /// Terra_Forest, for example, asks for "shop_category_terra_forest"; the underscore stays.
    /// </summary>
    public static string GetTranslation(ShopCategory category) => Loca.Get($"shop_category_{NameOf(category)}");

    public static string GetIconName(ShopCategory category) => $"icon_category_{NameOf(category)}";

    /// <summary>
    /// A type without a line of its own falls back to All, so a new enclosure type needs an entry
    /// here to get its own category.
    /// </summary>
    public static ShopCategory GetCategory(EnclosureType type) => type switch
    {
        EnclosureType.Grass => ShopCategory.Grass,
        EnclosureType.Steppe => ShopCategory.Steppe,
        EnclosureType.Forest => ShopCategory.Forest,
        EnclosureType.Mountain => ShopCategory.Mountain,
        EnclosureType.Savanna => ShopCategory.Savanna,
        EnclosureType.Jungle => ShopCategory.Jungle,
        EnclosureType.Ice => ShopCategory.Ice,
        EnclosureType.Water => ShopCategory.Water,
        EnclosureType.Terra_Forest => ShopCategory.Terra_Forest,
        EnclosureType.Terra_Steppe => ShopCategory.Terra_Steppe,
        EnclosureType.Aqua_Fresh => ShopCategory.Aqua_Fresh,
        EnclosureType.Aqua_Salt => ShopCategory.Aqua_Salt,
        EnclosureType.Nocta => ShopCategory.Nocta,
        EnclosureType.Rehab => ShopCategory.Rehab,
        _ => ShopCategory.All,
    };

    public static ShopCategory GetCategory(DecorationSubType type) => type switch
    {
        DecorationSubType.Flower => ShopCategory.Flower,
        DecorationSubType.Bush => ShopCategory.Bush,
        DecorationSubType.Tree => ShopCategory.Tree,
        DecorationSubType.Special => ShopCategory.Special,
        DecorationSubType.Border => ShopCategory.Border,
        DecorationSubType.Toilet => ShopCategory.Toilet,
        DecorationSubType.Event => ShopCategory.Event,
        DecorationSubType.Emblem => ShopCategory.Emblem,
        _ => ShopCategory.All,
    };

    /// <summary>
    /// A missing building type gives a null string and ends in All, while the ticket office is
    /// deliberately given None.
    /// </summary>
    public static ShopCategory GetCategory(BuildingType? type) => type?.TypeString switch
    {
        "employee" or "breeding" or "transport" => ShopCategory.Feature,
        "store" => ShopCategory.Shop,
        "ticket_office" => ShopCategory.None,
        "waste_bin" => ShopCategory.Wastebin,
        _ => ShopCategory.All,
    };

    private static string NameOf(ShopCategory category) => category.ToString().ToLowerInvariant();
}
