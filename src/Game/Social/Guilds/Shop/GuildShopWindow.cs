/*
 * Fills the window once, in Init, with the items the guild manager's shop offers at that moment. A
 * purchase goes through the general IShopManager, one item at a time and with confirmation.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <summary>Lists what the guild's shop sells.</summary>
public sealed class GuildShopWindow : BaseWindow
{
    public SwipeListConfig ItemListConfig = null!;
    public SceneObject Empty = null!;

    [Operation]
    public void BuyItemClicked(IGuildShopItem item) => Services.GetService<IShopManager>().BuyItem(item, 1, showConfirmation: true);

    protected override void Init()
    {
        base.Init();
        // The list is built once here, so that showing it and counting it use the same items.
        var items = Services.GetService<IGuildManager>().GetGuildShop().GetGuildShopItems().ToList();
        ItemListConfig.Show(items, static (GuildShopItemViewModel view, IGuildShopItem item) => view.GuildShopItem = item);
        Empty.ActiveSelf = items.Count == 0;
    }
}
