using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Offers what all providers have for sale, sells it to the player and takes it back.</summary>
public interface IShopManager
{
    /// <summary>There is one for each type.</summary>
    void RegisterShopItemProvider(IShopItemProvider provider, ShopItemType type);

    void DeregisterShopItemProvider(IShopItemProvider provider, ShopItemType type);

    /// <summary>What is offered in the park on the screen, or in any park.</summary>
    IEnumerable<IShopItem> GetItems(bool ignorePark = false);

    IReadOnlyList<IShopItem> GetItemsUnfiltered();

    /// <param name="item">What he buys.</param>
    /// <param name="amount">How many.</param>
    /// <param name="modifiedPrice">Takes the place of the usual one.</param>
    /// <param name="onBuyHandled">Hears once whether it was bought, at once or when he has answered.</param>
    /// <param name="showConfirmation">He is asked first, if the price is one that needs it.</param>
    /// <param name="customText">What he is asked.</param>
    void BuyItem(
        IShopItem item, int amount, IPrice? modifiedPrice = null, BuyHandledCallback? onBuyHandled = null, bool showConfirmation = false,
        string? customText = null);

    /// <inheritdoc cref="IShopItemProvider.GetSellCommand"/>
    void SellItem(IShopItem item, int amount, MongoId userItemId);

    /// <inheritdoc cref="IShopItemProvider.GetBuyAmount"/>
    int GetBuyAmount(IShopItem item);

    /// <inheritdoc cref="IShopItemProvider.GetConstructionControle"/>
    EntityConstructionControl? GetConstructionControle(IShopItem item, bool buyItem);

    IShopItem? GetItem(MongoId id, bool ignorePark = false);

    void ToggleNew(IShopItem item, bool isNew);

    void OpenShop(ShopWindowAction? windowAction = null);

    /// <inheritdoc cref="IShopItemProvider.GetSellPrice"/>
    IBasePrice GetSellPrice(IShopItem item, MongoId? userItemId);
}
