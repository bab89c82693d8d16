using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy;

/// <summary>By how much the amounts of several currencies change together.</summary>
public sealed class BalanceChange : Dictionary<Currency, long>
{
    public BalanceChange(long defaultAmount = 0, long premiumAmount = 0) =>
        (this[Currency.Default], this[Currency.Premium]) = (defaultAmount, premiumAmount);

    public BalanceChange(Currency currency, long amount) : this() => UpdateBalanceChange(currency, amount);

    /// <summary>Takes the place of what was set for this currency.</summary>
    public void UpdateBalanceChange(Currency currency, long amount) => this[currency] = amount;
}
