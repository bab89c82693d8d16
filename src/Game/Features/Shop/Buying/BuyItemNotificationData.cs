using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>An item of which the player is to choose how many he buys.</summary>
public class BuyItemNotificationData(IShopItem item) : BaseNotificationData
{
    public IShopItem Item => item;

    /// <summary>The most that he may choose.</summary>
    public long MaxBuyAmount { get; set; }

    public string? SellerId { get; set; }

    /// <summary>A product is shown with all that its card tells.</summary>
    public bool UseProductView { get; set; } = true;

    /// <summary>The popup keeps it up to date.</summary>
    public ShopItemLockedReason LockedState { get; set; } = ShopItemLockedReason.Unlocked;

    /// <summary>What one costs, if not the item's own price.</summary>
    public IBasePrice? BasicPrice { get; set; }

    /// <summary>Hears of each purchase.</summary>
    public BuyHandledCallback? BuyCommandAddedCallback { get; set; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
