namespace Marvet.Payment;

/// <summary>The store was paid, and the payment server hasn't said yet that it knows.</summary>
/// <param name="PaymentId">Who has paid: another player may log in before it is settled.</param>
internal sealed record UnconfirmedPurchase(string Package, string TransactionId, string Receipt, string PaymentId);
