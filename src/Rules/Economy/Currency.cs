namespace Halvorn.Fennic.Rules.Economy;

/// <summary>What a player can own an amount of.</summary>
public enum Currency
{
    Default = 0,
    Premium = 1,
    Dust = 2,
    Friend_point = 3,
    Event = 4,
    Fuel = 5,
    Stamp = 6,
    Season_pass = 7,
}
