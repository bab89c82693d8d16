using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy;

/// <summary>By how much the amounts of several currencies change together: <c>new BalanceChange { [Currency.Dust] = 5 }</c>.</summary>
public sealed class BalanceChange : Dictionary<Currency, long>
{
    public BalanceChange(long defaultAmount = 0, long premiumAmount = 0) =>
        (this[Currency.Default], this[Currency.Premium]) = (defaultAmount, premiumAmount);

    /// <summary>Replaces what was to happen to a currency.</summary>
    public void UpdateBalanceChange(Currency currency, long amount) => this[currency] = amount;
}
