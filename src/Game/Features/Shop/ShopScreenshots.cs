/*
 * Lists the shop window and its popups as steps for the screenshot run, and sweeps through the
 * products to picture each in the buy popup. The popups are filled with fixed examples: a booster
 * key, the same key priced in stamps, and the first enclosure. Sweep is an iterator that hands out
 * one shot at a time.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Shop.Selling;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Shows the shop and its popups for their pictures.</summary>
internal sealed class ShopScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// One shared category is enough to leave a product out of the sweep.
    /// </summary>
    private static readonly ProductCategory[] NotPictured = [ProductCategory.Avatar, ProductCategory.Special, ProductCategory.Convertible];

    /// <summary>
    /// The popup data is built in callbacks, so the key and the enclosure are looked up when a step
    /// needs them and not when the list is made.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(ShopWindow), Delay: 3),
        Popup<BuyItemNotification>(static () => new BuyItemNotificationData(Key)
        {
            Title = Loca.Get("buy_booster_keys_title"), MaxBuyAmount = Key.BuyLimitMax, LockedState = ShopItemLockedReason.BuyLimitReached,
        }),
        Popup<BuyStampProductNotification>(static () => new BuyStampProductNotificationData(Key.Copy(new VOPrice(2, Currency.Stamp)))
        {
            // The locked state is set by hand, so the picture does not depend on the player's real
            // balance.
            Title = Loca.Get("buy_item_popup_how_many"), MaxBuyAmount = 1, LockedState = ShopItemLockedReason.InsufficientBalance,
        }),
        Popup<SellItemFromParkNotification>(static () => new SellItemFromParkNotificationData(FirstEnclosure)),
    ];

    private static IShopManager Shop => ServiceLocator.GetService<IShopManager>();

    /// <summary>
    /// The shop must list this product for the current park, or the steps that use it fail.
    /// </summary>
    private static ProductShopInfo Key => (ProductShopInfo)Shop.GetItem("product_booster_key")!;

    /// <summary>One picture of each product that can be bought, except clothes and parts.</summary>
    public override IEnumerator Sweep()
    {
        foreach (var product in ServiceLocator.GetService<IProductManager>().GetTemplates())
        {
            // Starts from all product templates, so those without a shop item or without a price
            // are skipped here.
            if (product.GetExtensionData<IShopItem>() is not { Price: not null } item || product.Categories.Intersect(NotPictured).Any()) continue;
            yield return Shoot<BuyItemNotification>(
                new BuyItemNotificationData(item) { Title = "Product Screenshots", MaxBuyAmount = item.BuyLimitMax },
                $"Products/{item.Id}_Screenshot");
        }
    }
}
