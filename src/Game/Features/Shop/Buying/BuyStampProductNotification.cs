/*
 * Hands out a product for stamps through the stamp exchange, and plays the drop only if the
 * exchange succeeds and the item is a product. A popup that opened locked for want of stamps is
 * unlocked here once the balance allows it.
 */
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>Gives as many of a product as the player chooses for the stamps of his premium account.</summary>
public sealed class BuyStampProductNotification : BaseBuyNotification<BuyStampProductNotificationData>
{
    protected override void OnBalanceChanged()
    {
        // Only a lock for want of balance is lifted, and only when at least one can be paid for.
        // The ceiling then becomes what he can afford, say 4, and any other lock stays.
        if (Data.LockedState != ShopItemLockedReason.InsufficientBalance || Affordable < 1) return;

        (Data.MaxBuyAmount, Data.LockedState) = (Affordable, ShopItemLockedReason.Unlocked);
        UpdateBuyButton();
    }

    protected override void Purchase(int amount)
    {
        if (Services.GetService<IStampExchange>().ExchangeStampCoins(Item, amount) && Item is ProductShopInfo product)
            EffectsHelper.PlayDropProduct(Bus, product.ProductTemplate, ButtonPlace, playDrop: true);
    }
}
