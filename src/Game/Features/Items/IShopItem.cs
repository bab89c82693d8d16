using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Something that the shop sells. A product has it as an extension.</summary>
public interface IShopItem
{
    IBasePrice Price { get; }

    /// <summary>How many a player of this level may have bought in all.</summary>
    int GetCurrentBuyLimit(int userLevel);

    ShopItemLockedReason GetLockedState();
}
