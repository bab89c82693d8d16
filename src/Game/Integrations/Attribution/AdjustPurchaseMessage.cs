/*
 * Carries price, currency and transaction id in the event's own fields, set on a copy of the base
 * event, and leaves the callback parameters as they are. The log text names the transaction but
 * neither price nor currency.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>The player has paid for something.</summary>
public sealed class AdjustPurchaseMessage : AdjustMessage
{
    [JsonProperty("_transactionId")]
    public required string TransactionId { get; init; }

    [JsonProperty("_price")]
    public required double Price { get; init; }

    /// <summary>Three letters, as ISO 4217 has them.</summary>
    [JsonProperty("_currencyCode")]
    public required string CurrencyCode { get; init; }

    public override AttributionEvent ToEvent() =>
        base.ToEvent() with { Revenue = Price, CurrencyCode = CurrencyCode, TransactionId = TransactionId };

    public override string ToString() => $"{nameof(AdjustPurchaseMessage)}(transaction={TransactionId}) callbackParams=[{Pairs}]";
}
