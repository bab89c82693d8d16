/*
 * Lists the offers of an event's currency and sells them. Init needs a WindowAction, fills one row
 * per shop item and starts a timer whose ticks close the window once the event is over. A purchase
 * goes through a confirmation popup, whose callback passes the request to the payment manager.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.CurrencyOffers;

/// <summary>Sells the currency of an event, and closes with it.</summary>
public sealed class EventShopWindow : BaseWindow<EventShopWindowAction>
{
    public SwipeListConfig EventShopItemSwipeList = null!;

    /// <summary>
    /// Without a WindowAction or a RemoveDate the comparison with true fails, so the event counts
    /// as still running.
    /// </summary>
    private bool IsOver => WindowAction?.EventTemplate.RemoveDate?.isPast() == true;

    [Operation]
    public void BuyEventShopItem(VOEventShopItem offer)
    {
        var request = new BuyEventShopItemRequest(WindowAction!.EventTemplate, offer);
        request.ShowConfirmationPopup(
            Loca.Get("popup_buy_event_shop_item_title"),
            Loca.Get("popup_buy_event_shop_item_content", "itemName", Loca.Get($"{offer.Id}_name")),
            _ => Services.GetService<IPaymentManager>().ExecuteRequest(request), $"icon_{offer.Id}");
    }

    /// <summary>It leads back to what the currency buys, as long as that is there.</summary>
    public override void OnClosed()
    {
        base.OnClosed();
        // After the remove date the event popup is not opened again.
        if (WindowAction is { } action && !IsOver)
            Services.GetService<IEventManager>().GetEventWizard(action.EventTemplate).OpenEventPopup();
    }

    protected override void Init()
    {
        base.Init();
        // The second callback clears a row's offer, which also hides the row.
        EventShopItemSwipeList.Show(
            WindowAction!.EventTemplate.ShopItems, static (EventShopItemViewModel row, VOEventShopItem offer) => row.Offer = offer,
            static row => row.Offer = null, keepPage: true);
        StartTimer(1);
    }

    protected override void OnTimerTick()
    {
        if (IsOver) OnCloseClicked();
    }
}
