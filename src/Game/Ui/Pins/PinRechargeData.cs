/*
 * Carries a price and its currency as plain settable values, computing nothing.
 */
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Ui.Pins;

/// <inheritdoc cref="IPinRechargeProvider"/>
public sealed class PinRechargeData : IPinRechargeProvider
{
    public uint Price { get; set; }
    public Currency Currency { get; set; }
}
