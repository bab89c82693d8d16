using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Knows how prices of one type are paid.</summary>
public interface IPriceValidator
{
    /// <returns>None if the player can pay the price this many times.</returns>
    PaymentFailure HasSufficientBalance(IBasePrice price, long amount);

    /// <summary>How many times the player can pay the price.</summary>
    long GetMaxPossibleBuyAmount(IBasePrice price);

    void Pay(IBasePrice price, long amount);

    /// <summary>Gives back what was paid.</summary>
    void Refund(IBasePrice price, long amount);

    /// <summary>The popup that tells what is lacking.</summary>
    ShowPopupMessage ShowInsufficientAlert(IBasePrice price, long amount, PaymentFailure failure);
}
