using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Shop;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Something that is sold for points of the season.</summary>
public sealed class VOSeasonPassShopProduct
{
    public string ID { get; set; } = "";
    public int Price { get; set; }
    public List<IAction> Actions { get; set; } = [];

    /// <summary>How many more the player may have, besides those in his warehouse.</summary>
    [JsonIgnore]
    public int Left => Limit - Owned;

    /// <summary>How many he has of those that he may have. Empty if there is no limit.</summary>
    [JsonIgnore]
    public string LimitText => Limit < ShopTerms.Unlimited ? $"{Owned}/{Limit}" : "";

    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    private string? ProductId => Actions.OfType<AddProductAction>().FirstOrDefault()?.ProductId;
    private int Owned => ProductId is { } product ? Products.GetWarehouse().GetProductCount(product) : 0;

    private int Limit => ProductId is { } product && Products.FindTemplate(product)?.GetExtensionData<IShopItem>() is { } shop
        ? shop.BuyLimitMax : ShopTerms.Unlimited;
}
