using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Where the shop opens: at a product, or else at these categories, or else with what a filter lets through.</summary>
public sealed class ShopWindowAction(IReadOnlyList<ShopCategory>? categories = null, ShopFilter? filter = null)
    : BaseWindowAction, IItemQueryAction
{
    public IReadOnlyList<ShopCategory>? Categories => categories;
    public ShopFilter? Filter => filter;
    public MongoId? SearchId { get; set; }

    /// <summary>What the player is led to. It is marked where other things stand beside it.</summary>
    public Predicate<IShopItem>? Wanted { get; init; }

    public static ShopWindowAction At(MongoId? product) => new() { SearchId = product, Wanted = item => item.Id == product };

    /// <summary>For who lacks the house of a feature.</summary>
    public static ShopWindowAction At(BuildingType house) => new([ShopCategory.Building, ShopCategory.Feature])
    {
        Wanted = item => item is ProductShopInfo { House: { } sold } && sold.BuildingType == house,
    };
}
