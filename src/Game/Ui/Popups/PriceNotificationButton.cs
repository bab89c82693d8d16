using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Offers to pay a price, and shows whether the player can.</summary>
public class PriceNotificationButton(IBasePrice price, PriceNotificationButton.PriceNotificationDelegate? onClick)
    : NotificationButton("", null)
{
    /// <summary>Called with the popup, and the price that the player has chosen on it.</summary>
    public delegate void PriceNotificationDelegate(INotification notification, IBasePrice price);

    public override Control CreateWidget(bool leads) => new PriceButton();

    public override void Register(Control widget)
    {
        base.Register(widget);
        widget.Object.Add<PriceDisplayConfig>().Price = price;
    }

    protected override void OnClickHandler() => onClick?.Invoke(Notification!, price);
}
