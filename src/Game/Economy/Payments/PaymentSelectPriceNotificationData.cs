using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>An offer that can be paid in several ways.</summary>
public sealed class PaymentSelectPriceNotificationData : PaymentStandardNotificationData
{
    public required IReadOnlyList<IBasePrice> PriceOptions { get; init; }

    /// <summary>Called with the option that the player has chosen.</summary>
    public Action<IBasePrice>? OnConfirmed { get; init; }
}
