using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>A price in a currency.</summary>
public interface IPrice : IBasePrice
{
    Currency Currency { get; }
}
