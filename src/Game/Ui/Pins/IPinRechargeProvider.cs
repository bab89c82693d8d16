using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Tells a pin what it costs to make something usable again.</summary>
public interface IPinRechargeProvider
{
    uint Price { get; }
    Currency Currency { get; }
}
