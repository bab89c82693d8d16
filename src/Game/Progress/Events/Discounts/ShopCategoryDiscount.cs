/*
 * Lowers prices in one shop category. A category is always set here, so Subject is never null and
 * also forms the text key.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On everything of one category of the shop.</summary>
public sealed class ShopCategoryDiscount : VOEventDiscount
{
    [JsonProperty] public ShopCategory ShopCategory { get; set; }

    protected override DiscountKind Kind => DiscountKind.ShopCategory;
    protected override string Subject => ShopCategory.ToString().ToLowerInvariant();
    protected override string IconName => "icon_category_sale";

    public override string GetDescription() => Say($"shop_category_{Subject}_discount_description");

    /// <summary>Not every park sells it.</summary>
    public override void HandleClickAction()
    {
        var shop = ServiceLocator.GetService<IShopManager>();
        // The player may first have to go to a park that sells the category, so this method is
        // passed along as the callback. The shop opens here only if no journey was offered.
        if (!OwnParkJourney.Offer(this, SellsIt, HandleClickAction)) shop.OpenShop();

        // One product must match both the category and the park's type; the unfiltered list is
        // searched.
        bool SellsIt(IParkTemplate park) => shop.GetItemsUnfiltered().OfType<ProductShopInfo>()
            .Any(item => item.Categories.Contains(ShopCategory) && item.ProductTemplate.ParkTypes.Contains(park.Type));
    }
}
