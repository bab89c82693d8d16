namespace Halvorn.Fennic.Rules.Economy;

/// <summary>Why a price can't be paid.</summary>
public enum PaymentFailure
{
    None = 0,
    Level = 1,
    Balance = 2,
    BalancePremium = 3,
    Invalid = 4,
    NoPriceSelected = 5,
    Connection = 6,
    MissingProducts = 7,
    BalanceEvent = 8,
    BalanceSeasonPass = 9,
}
