/*
 * Puts a lock reason into words, in two ways. LabelOf maps the reason alone to a short text for a
 * button. Show picks a popup, and looks at the item as well as at the reason, since a building
 * that the park already has needs another answer than a plain limit.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>Tells the player why he can't buy an item now.</summary>
internal static class LockExplanation
{
    /// <returns>A few words for a button; none where there is nothing to say.</returns>
    public static string? LabelOf(IShopItem item, ShopItemLockedReason reason) => reason switch
    {
        ShopItemLockedReason.MinLevel => Loca.Get("shop_item_locked_min_level", "level", $"{item.MinLevel}"),
        ShopItemLockedReason.BuyLimitReached => Loca.Get("buy_locked_buy_limit"),
        ShopItemLockedReason.InsufficientBalance => Loca.Get("buy_locked_insufficient_balance"),
        ShopItemLockedReason.GuildRequired => Loca.Get("buy_locked_no_guild"),
        ShopItemLockedReason.GuildLevelRequired =>
            Loca.Get("buy_locked_guild_level", "level", $"{(item as ProductGuildShopInfo)?.GuildMinLevel}"),
        ShopItemLockedReason.GuildMemberLevelRequired => Loca.Get("buy_locked_guild_member_level", "level", $"{item.MinLevel}"),
        _ => null,
    };

    /// <summary>Shows a popup about the level or the limit. A limit that can be extended is offered for sale instead.</summary>
    public static void Show(IMessageBus bus, IShopItem item, ShopItemLockedReason reason)
    {
        // The order matters. The level comes first, then a building that already serves the park,
        // whatever the reason: if it only lies in the warehouse, the product manager says so,
        // otherwise the player reads that each park has one. Offer comes last because it does more
        // than test: it opens its own popup and returns true, so the plain text appears only when
        // it returns false. Other reasons, such as a missing guild, show nothing.
        if (reason == ShopItemLockedReason.MinLevel) Tell("shop_level_required", "icon_level", "level", $"{item.MinLevel}");
        else if (item is ProductShopInfo { ServesParkAlready: true, StandsInPark: false, ProductTemplate: var house })
            ServiceLocator.GetService<IProductManager>().ShowLockReason(ProductLockReason.Warehouse, house);
        else if (item is ProductShopInfo { ServesParkAlready: true }) Tell("popup_one_in_each_park", Icons.ATTENTION);
        else if (reason == ShopItemLockedReason.BuyLimitReached && !ExtendBuyLimitCommand.Offer(item))
            Tell("popup_buy_limit_reached", Icons.ATTENTION);

        // From one key come two texts: "popup_buy_limit_reached" gives
        // "popup_buy_limit_reached_text" and "popup_buy_limit_reached_title". A new key needs
        // both. The tokens fill only the text.
        void Tell(string key, string icon, params string[] tokens) =>
            bus.Show(new ShowTextMessage(item, Loca.Get($"{key}_text", tokens), Loca.Get($"{key}_title"), icon));
    }
}
