using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>
/// Counts the items of the shop that the player hasn't looked at yet. Those of an event wait for it, and those of guilds until he has come
/// far enough in one.
/// </summary>
public sealed class ShopItemsNewIndicator : ViewModelBehavior
{
    public Badge Indicator = null!;

    /// <summary>Only items of these count, unless they are <see cref="ShopCategory.None"/>.</summary>
    public ShopCategory Category { get; set; } = ShopCategory.None;

    /// <inheritdoc cref="Category"/>
    public ShopCategory SubCategory { get; set; } = ShopCategory.None;

    public void Refresh()
    {
        if (!Object.Active) return;

        var count = ServiceLocator.GetService<IShopManager>().GetItems().Count(item =>
            item.IsNew && Has(item, Category) && Has(item, SubCategory) && !Waits(item));
        (Indicator.Count, Indicator.Object.ActiveSelf) = (count, count > 0);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<NewShopItemsMessage>(_ => Refresh());
        ListenTo<UserDataReceivedMessage>(_ => Refresh());
        ListenTo<ParkSwitchedMessage>(_ => Refresh());
        ListenTo<EventsChangedMessage>(_ => Refresh());
        ListenTo<GuildLeftMessage>(_ => Refresh());
        Refresh();
    }

    private static bool Waits(IShopItem item) => item is ProductShopInfo { IsInSeason: false } || item.GetLockedState()
        is ShopItemLockedReason.GuildRequired or ShopItemLockedReason.GuildLevelRequired or ShopItemLockedReason.GuildMemberLevelRequired;

    private static bool Has(IShopItem item, ShopCategory category) => category == ShopCategory.None || item.Categories.Contains(category);
}
