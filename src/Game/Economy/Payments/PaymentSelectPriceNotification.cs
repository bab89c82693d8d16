using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Lets the player choose what to pay with: a button for each price.</summary>
public sealed class PaymentSelectPriceNotification : AbstractNotification<PaymentSelectPriceNotificationData>
{
    public Image Icon = null!;

    protected override void ProcessData(PaymentSelectPriceNotificationData data)
    {
        Icon.ShowIcon(data.Icon);
        AddButtons([.. data.PriceOptions.Select(price => new PriceNotificationButton(price, (_, _) => data.OnConfirmed?.Invoke(price)))]);
    }
}
