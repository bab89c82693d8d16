/*
 * Lets the player buy a chosen number of an item through the shop manager. The base popup supplies
 * the amount and its ceiling. A new price or a new balance ends in OnBalanceChanged, which sets
 * the lock state that the button shows. Purchase sends the order and then lets what was bought fly
 * off.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>Buys as many of an item as the player chooses. They fly to the warehouse.</summary>
public sealed class BuyItemNotification : BaseBuyNotification<BuyItemNotificationData>
{
    private IShopManager Shop => Services.GetService<IShopManager>();

    /// <summary>
    /// For a product, the buy limit may lower the ceiling: with a limit of 10 and 7 bought already,
    /// at most 3 can be chosen.
    /// </summary>
    protected override long MaxAmount => Item.Type != ShopItemType.Product ? base.MaxAmount : Math.Min(
        base.MaxAmount, Item.GetCurrentBuyLimit(Services.GetService<IUserLevelProvider>().Level!.Level) - Shop.GetBuyAmount(Item));

    [Operation]
    public override void RefreshTotalBuyPrice()
    {
        base.RefreshTotalBuyPrice();
        // A new amount changes the total and with it whether the player can pay, so the lock state
        // is worked out again.
        OnBalanceChanged();
    }

    protected override void OnBalanceChanged()
    {
        if (!IsForSale || !IsOpen) return;

        Data.LockedState = Affordable < AmountPager.CurrentAmount
            ? ShopItemLockedReason.InsufficientBalance : ShopItemLockedReason.Unlocked;
        UpdateBuyButton();
    }

    /// <summary>The rewards of an event are given one by one.</summary>
    protected override void Purchase(int amount)
    {
        var (each, bought) = (Item.Type == ShopItemType.Event ? 1 : amount, 0);
        // An event goes out in orders of 1, anything else in a single order. The next order is
        // sent only if all before it have succeeded: when the second of three fails, asked is 2
        // and bought 1, and the loop ends.
        for (var asked = 0; asked < amount && asked == bought; asked += each)
        {
            Shop.BuyItem(Item, each, Data.BasicPrice as IPrice, done =>
            {
                if (done) bought += each;
                Data.BuyCommandAddedCallback?.Invoke(done);
            });
        }

        if (bought == 0) return;
        var flight = new CollectEffect(Item.Icon, ButtonPlace, MenuButtons.WAREHOUSE_DROP_LOCATION, bought, true, "XPSparcleEffect");
        Bus.Publish(new EffectMessage(this, flight));
    }
}
