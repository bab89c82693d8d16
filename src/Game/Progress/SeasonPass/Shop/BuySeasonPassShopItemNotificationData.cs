using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Something in the season's shop of which the player is to choose how many he buys.</summary>
/// <param name="product">What it is.</param>
/// <param name="onBought">Called when he has some more of it.</param>
public sealed class BuySeasonPassShopItemNotificationData(VOSeasonPassShopProduct product, Action onBought) : BaseNotificationData
{
    public VOSeasonPassShopProduct Product => product;
    public Action OnBought => onBought;
}
