/*
 * Handles prices in one currency: it compares them with the balances, books them there and builds
 * the popup for a shortage. It keeps no balance itself but reads and writes through
 * IBalanceProvider, and what counts is the price of one piece times the number of pieces. Pay
 * checks nothing, so HasSufficientBalance has to come first.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Pays from the balances.</summary>
internal sealed class BalancePaymentValidator(IBalanceProvider balances, IStatistics statistics, CurrencyShops shops) : IPriceValidator
{
    public PaymentFailure HasSufficientBalance(IBasePrice price, long amount)
    {
        var currency = CurrencyOf(price);
        return balances.GetBalance(currency) >= price.Amount * amount ? PaymentFailure.None : Balances.LackOf(currency);
    }

    /// <summary>
    /// Whole pieces only: a balance of 250 at a price of 100 gives 2. A price of 0 gives 0 instead
    /// of a division by zero.
    /// </summary>
    public long GetMaxPossibleBuyAmount(IBasePrice price) => price.Amount == 0 ? 0 : balances.GetBalance(CurrencyOf(price)) / price.Amount;

    public void Pay(IBasePrice price, long amount)
    {
        var (currency, whole) = (CurrencyOf(price), price.Amount * amount);
        // Some events give a part of the diamonds back.
        if (currency == Currency.Premium) statistics.Raise(Tallies.PremiumSpent(whole));
        balances.UpdateBalance(new() { [currency] = -whole });
    }

    /// <summary>
    /// The negative count turns the booking round: 2 pieces at 50 add 100, and for diamonds the
    /// tally is raised by -100, so it follows the refund.
    /// </summary>
    public void Refund(IBasePrice price, long amount) => Pay(price, -amount);

    public ShowPopupMessage ShowInsufficientAlert(IBasePrice price, long amount, PaymentFailure failure)
    {
        var currency = CurrencyOf(price);
        var alert = new ShowTextMessage(
            this, Loca.Get($"purchase_error_balance_{currency.Key}_text"), Loca.Get($"purchase_error_balance_{currency.Key}_title"),
            currency.IconName, [shops.ButtonTo(ShopFor(currency, failure))]);
        ((StandardNotificationData)alert.Data).Prices = [new PriceAmount(price, amount)];
        return alert;
    }

    /// <summary>
    /// The order of the cases matters: a plain Balance failure with diamonds in hand leads to the
    /// bank before the currency's own shop is considered.
    /// </summary>
    private CurrencyShop? ShopFor(Currency currency, PaymentFailure failure) => currency switch
    {
        Currency.Default => CurrencyShop.Bank,
        _ when failure == PaymentFailure.Balance && balances.GetBalance(Currency.Premium) > 0 => CurrencyShop.Bank,
        Currency.Event => CurrencyShop.Event,
        Currency.Fuel => CurrencyShop.Energy,
        Currency.Season_pass => CurrencyShop.Feather,
        Currency.Premium => CurrencyShop.Premium,
        _ => null,
    };

    private static Currency CurrencyOf(IBasePrice price) => ((IPrice)price).Currency;
}
