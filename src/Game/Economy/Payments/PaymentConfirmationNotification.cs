using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Asks the player to pay, with the price on the button.</summary>
public sealed class PaymentConfirmationNotification : AbstractNotification<PaymentConfirmationNotificationData>
{
    public Image Icon = null!;

    protected override void ProcessData(PaymentConfirmationNotificationData data)
    {
        Icon.ShowIcon(data.Icon);
        AddButtons([new PriceNotificationButton(data.Price, (popup, _) => data.OnConfirmed?.Invoke(popup))]);
    }
}
