/*
 * Shows one VOEventShopItem as a row and starts its purchase. Setting Offer runs Refresh, which
 * fills the widgets from the offer or switches the whole object off for null. Buy hands the
 * current Offer by method name to EventShopWindow.BuyEventShopItem, which asks for confirmation.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.CurrencyOffers;

/// <summary>An offer of an event's currency.</summary>
public sealed class EventShopItemViewModel : ViewModelBehavior
{
    public Text? Title, BonusText;
    public Image? Icon;
    public SceneObject? BonusRoot;
    public PriceDisplayConfig? Price;
    public ListConfig ActionListConfig = null!;

    /// <summary>None hides it.</summary>
    public VOEventShopItem? Offer
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void Buy() => Object.Call(nameof(EventShopWindow.BuyEventShopItem), Offer);

    public void Refresh()
    {
        // Visibility comes first, so a row without an offer is hidden before the early return and
        // its old contents stay unseen.
        Object.ActiveSelf = Offer is not null;
        if (Offer is not { } offer) return;
        Title?.Content = Loca.Get($"{offer.Id}_name");
        Price?.Price = offer.BasePrice;
        Icon?.ShowIcon($"icon_{offer.Id}");
        ActionListConfig.ShowRewards(offer.Actions);
        ActionListConfig.Object.ActiveSelf = offer.Actions.Count > 0;
        BonusText?.Content = $"+{StringUtils.FormatPercent(offer.BonusPercent)}";
        // The text is written even for 0, but its badge shows only from 1 upwards.
        BonusRoot?.ActiveSelf = offer.BonusPercent >= 1;
    }
}
