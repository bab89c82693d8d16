namespace Halvorn.Fennic.Economy.Payments;

/// <summary>A place where a player who is short of a currency gets more of it.</summary>
public enum CurrencyShop
{
    Bank,
    Premium,
    Event,
    Energy,
    Feather,
}
