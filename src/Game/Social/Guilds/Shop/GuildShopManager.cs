/*
 * Offers the guild's items to the general shop, which knows this class as the provider for the
 * guild type and gets its buy commands here. Items is filled from outside, and both lists of items
 * read it afresh at each call.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <inheritdoc cref="IGuildShopManager"/>
public sealed class GuildShopManager(IShopManager shop) : IGuildShopManager, IShopItemProvider
{
    /// <summary>Nobody sells anything yet.</summary>
    public IReadOnlyList<VOGuildShopItem> Items { get; set; } = [];

    public void Initialize(GetGuildTemplatesResponse templates) => shop.RegisterShopItemProvider(this, ShopItemType.Guild);

    /// <summary>
    /// Needs the same provider and type as the registration.
    /// </summary>
    public void DeInitialize() => shop.DeregisterShopItemProvider(this, ShopItemType.Guild);

    public IEnumerable<IGuildShopItem> GetGuildShopItems() => Items;

    public IEnumerable<IShopItem> GetShopItems() => Items;

    /// <summary>
    /// The cast holds for whatever this provider hands out, as Items has no other type; a foreign
    /// item would throw. A null price is passed on as it is.
    /// </summary>
    public BuyItemCommand GetBuyCommand(IShopItem item, int amount, IPrice? modifiedPrice) =>
        new BuyGuildShopItemCommand((VOGuildShopItem)item, amount, modifiedPrice);

    public SellItemCommand GetSellCommand(IShopItem item, int amount, MongoId userItemId) => throw new NotImplementedException();

    public IBasePrice GetSellPrice(IShopItem item, MongoId? userItemId) => throw new NotImplementedException();

    public int GetBuyAmount(IShopItem item) => 0;

    public EntityConstructionControl? GetConstructionControle(IShopItem item, bool buyItem) => throw new NotImplementedException();

    public bool ToggleNew(IShopItem item, bool isNew) => false;
}
