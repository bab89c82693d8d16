namespace Halvorn.Fennic.Features.Shop;

/// <summary>Chooses what the shop lists.</summary>
public delegate IEnumerable<IShopItem> ShopFilter(IEnumerable<IShopItem> items);
