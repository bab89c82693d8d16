using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Sells the player what the shop has.</summary>
public interface IShopManager
{
    /// <param name="item">What he buys.</param>
    /// <param name="amount">How many.</param>
    /// <param name="modifiedPrice">Takes the place of the usual one.</param>
    /// <param name="onBuyHandled">Hears whether it was bought, at once or when he has answered.</param>
    /// <param name="showConfirmation">He is asked first, if the price is one that needs it.</param>
    /// <param name="customText">What he is asked.</param>
    void BuyItem(IShopItem item, int amount, IPrice? modifiedPrice, Action<bool>? onBuyHandled, bool showConfirmation, string? customText);

    /// <summary>How many he has bought so far.</summary>
    int GetBuyAmount(IShopItem item);

    void ToggleNew(IShopItem item, bool isNew);

    void OpenShop(ShopWindowAction? windowAction);
}
