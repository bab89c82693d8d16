using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Names and sorts the types of enclosures.</summary>
public static class EnclosureTypeExtensions
{
    public static string GetTranslation(this EnclosureType type) => Loca.Get($"enclosure_type_{type.GetKey()}");

    /// <summary>The name of its icon.</summary>
    public static string GetIcon(this EnclosureType type) => $"icon_category_{type.GetKey()}";

    /// <summary>How content and server call it.</summary>
    public static string GetKey(this EnclosureType type) => type.ToString().ToLowerInvariant();

    public static bool IsAquarium(this EnclosureType type) => type is EnclosureType.Aqua_Fresh or EnclosureType.Aqua_Salt;

    public static bool IsWaterEnclosure(this EnclosureType type) => type == EnclosureType.Water || type.IsAquarium();

    /// <summary>It stands in one of the houses.</summary>
    public static bool IsSpecialEnclosureType(this EnclosureType type) => type is >= EnclosureType.Terra_Forest and <= EnclosureType.Nocta;

    public static ShopCategory ToShopCategory(this EnclosureType type) =>
        ShopCategoryUtil.GetCategory(type) is var category and not ShopCategory.All ? category : ShopCategory.Enclosure;
}
