using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>
/// Orders the shelves: what is new, what is at home in this park, what can be had, each by its level. What it has seen once keeps its
/// place, so that nothing moves away under the player's pointer.
/// </summary>
public sealed class ShopItemComparer(IProductManager productManager, int userLevel, ParkType parkType) : IComparer<IShopItem>
{
    private readonly Dictionary<IShopItem, (Shelf, int)> ranks = [];

    public int Compare(IShopItem? a, IShopItem? b) => RankOf(a!).CompareTo(RankOf(b!));

    private (Shelf, int) RankOf(IShopItem item) =>
        ranks.TryGetValue(item, out var known) ? known : ranks[item] = (ShelfOf(item), item.MinLevel);

    private Shelf ShelfOf(IShopItem item)
    {
        if (item is not ProductShopInfo product) return Shelf.NoProduct;
        if (item.IsNew) return Shelf.New;

        var hasRoom = productManager.GetWarehouse().GetBuyCount($"{item.Id}") < item.GetCurrentBuyLimit(userLevel);
        return hasRoom && product.ProductTemplate.ParkTypes is [var home, ..] && home == parkType ? Shelf.AtHome
            : item.MinLevel > userLevel ? Shelf.Locked
            : hasRoom ? Shelf.Available
            : Shelf.AtLimit;
    }

    private enum Shelf { New, AtHome, Available, AtLimit, Locked, NoProduct }
}
