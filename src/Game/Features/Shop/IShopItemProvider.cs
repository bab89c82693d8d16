using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Brings one kind of item into the shop, and knows how that is bought, sold and placed.</summary>
public interface IShopItemProvider
{
    IEnumerable<IShopItem> GetShopItems();

    /// <param name="item">What is bought.</param>
    /// <param name="amount">How many.</param>
    /// <param name="modifiedPrice">Takes the place of the item's own.</param>
    BuyItemCommand GetBuyCommand(IShopItem item, int amount, IPrice? modifiedPrice);

    /// <param name="item">What is sold.</param>
    /// <param name="amount">How many.</param>
    /// <param name="userItemId">The stack that they come from.</param>
    SellItemCommand GetSellCommand(IShopItem item, int amount, MongoId userItemId);

    /// <summary>What one piece of this stack brings.</summary>
    IBasePrice GetSellPrice(IShopItem item, MongoId? userItemId);

    /// <summary>How many the player has bought so far.</summary>
    int GetBuyAmount(IShopItem item);

    /// <param name="item">What is placed.</param>
    /// <param name="buyItem">It is bought when the warehouse has none.</param>
    /// <returns>None if it can't be placed.</returns>
    EntityConstructionControl? GetConstructionControle(IShopItem item, bool buyItem);

    /// <returns>Whether the mark has changed.</returns>
    bool ToggleNew(IShopItem item, bool isNew);
}
