namespace Marvet.Payment;

/// <summary>How a visit to the store has ended.</summary>
/// <param name="Status">Whether it was paid.</param>
/// <param name="TransactionId">Of a payment.</param>
/// <param name="Receipt">Proves the payment.</param>
/// <param name="Message">Why it has failed.</param>
public sealed record StoreResult(StoreStatus Status, string TransactionId = "", string Receipt = "", string Message = "");
