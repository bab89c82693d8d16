using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy;

/// <summary>Knows what the player owns of each currency, and whether it is enough.</summary>
public interface IBalanceProvider
{
    long GetBalance(Currency currency);

    void UpdateBalance(BalanceChange change);

    /// <summary>For a gain that counts when its icon has flown to the balances.</summary>
    PendingCredit Credit(BalanceChange change);

    /// <returns>None if the player can pay the price this many times.</returns>
    PaymentFailure HasSufficientBalance(IBasePrice price, long amount = 1);

    /// <summary>How many times the player can pay the price.</summary>
    long GetMaxPossibleBuyAmount(IBasePrice price);

    void PayPrice(IBasePrice price, long amount = 1);

    /// <summary>Gives back what was paid for nothing.</summary>
    void RefundPrice(IBasePrice price, long amount = 1);

    /// <summary>The popup that tells what is lacking and where there is more of it. The caller shows it.</summary>
    ShowPopupMessage ShowInsufficientAlert(IBasePrice price, long amount, PaymentFailure failure);
}
