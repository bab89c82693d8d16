/*
 * Holds one item of an offer and works out what it costs now. CurrentPrice is computed anew at
 * each read, from the shop categories of the product's template and the modifiers in force, so two
 * reads can differ when a sale begins or ends between them.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Products;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>A thing that the trader sells once.</summary>
public sealed class VOPersonalizedOfferItem
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public string ProductId { get; set; } = "";

    public int Amount { get; set; }

    public VOPrice Price { get; set; } = null!;

    /// <summary>
    /// Set when the purchase is executed and cleared if it is reverted.
    /// </summary>
    public bool Bought { get; set; }

    /// <summary>She takes part in the shop's sales, and so stays cheaper.</summary>
    [JsonIgnore]
    public VOPrice CurrentPrice => Price.Less(ModifierProvider.Current.ShopItem(
        ServiceLocator.GetService<IProductManager>().GetTemplate(ProductId).GetExtensionData<ProductShopInfo>()!.Categories
            .Select(static category => $"{category}")));
}
