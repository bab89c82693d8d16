using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>A look into the player's purse, before he takes something into his hand that he will have to pay.</summary>
internal static class Purse
{
    /// <returns>False if it isn't enough. Then he has been taken to where diamonds are sold, or told what he lacks.</returns>
    public static bool Covers(IBasePrice price)
    {
        var balances = ServiceLocator.GetService<IBalanceProvider>();
        var failure = balances.HasSufficientBalance(price);
        if (failure == PaymentFailure.None) return true;

        if (failure != PaymentFailure.BalancePremium || !ServiceLocator.GetService<IPaymentManager>().Shops.Open(CurrencyShop.Premium))
            ServiceLocator.GetService<IMessageBus>().Show(balances.ShowInsufficientAlert(price, 1, failure));
        return false;
    }
}
