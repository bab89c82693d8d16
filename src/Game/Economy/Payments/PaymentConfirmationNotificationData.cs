using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>An offer with one price, which is its button.</summary>
public sealed class PaymentConfirmationNotificationData : PaymentStandardNotificationData
{
    public required IBasePrice Price { get; init; }
    public NotificationDelegate? OnConfirmed { get; init; }
}
