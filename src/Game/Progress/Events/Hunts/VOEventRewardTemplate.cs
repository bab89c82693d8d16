using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Something that the currency of an event buys.</summary>
public sealed class VOEventRewardTemplate : ActionShopItem
{
    public override ShopItemType Type => ShopItemType.Event;
}
