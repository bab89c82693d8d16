/*
 * Offers a shop item's actions to the guild shop: read through IGuildShopItem, Actions holds just
 * those that are IVisualizableAction, in a new list each time.
 */
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <inheritdoc cref="IGuildShopItem"/>
public sealed class VOGuildShopItem : ActionShopItem, IGuildShopItem
{
    public override ShopItemType Type => ShopItemType.Guild;

    IReadOnlyList<IVisualizableAction> IGuildShopItem.Actions => [.. Actions.OfType<IVisualizableAction>()];
}
