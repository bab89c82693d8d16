namespace Halvorn.Fennic.Rules.Economy;

/// <summary>How an amount of a currency changes, and what it is called when there is too little of it.</summary>
public static class Balances
{
    /// <summary>A gain stops at the cap, but never cuts what is above it already. A cap of 0 is none.</summary>
    public static long Change(long balance, long amount, long cap) =>
        cap > 0 && amount > 0 ? Math.Max(balance, Math.Min(balance + amount, cap)) : balance + amount;

    public static PaymentFailure LackOf(Currency currency) => currency switch
    {
        Currency.Default => PaymentFailure.Balance,
        Currency.Event => PaymentFailure.BalanceEvent,
        _ => PaymentFailure.BalancePremium,
    };
}
