/*
 * Splits a price into parts, merges those paid with the same thing, and hands each to
 * IBalanceProvider, which finds the validator for its type. PartsOf serves the checks, the payment
 * and the comparison of two prices, so they all see the same merged parts. Pay itself checks
 * nothing; that all or none is paid rests on HasSufficientBalance having passed first.
 */
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Pays all parts of a price, or none.</summary>
internal sealed class CompositePaymentValidator(IBalanceProvider balances) : IPriceValidator
{
    public PaymentFailure HasSufficientBalance(IBasePrice price, long amount) => FindFailure(price, amount).Failure;

    /// <summary>
    /// The scarcest part decides: enough for 3 and for 5 gives 3. A price without parts gives 0.
    /// </summary>
    public long GetMaxPossibleBuyAmount(IBasePrice price) => PartsOf(price).Select(balances.GetMaxPossibleBuyAmount).DefaultIfEmpty().Min();

    public void Pay(IBasePrice price, long amount)
    {
        foreach (var part in PartsOf(price)) balances.PayPrice(part, amount);
    }

    public void Refund(IBasePrice price, long amount)
    {
        foreach (var part in PartsOf(price)) balances.RefundPrice(part, amount);
    }

    public ShowPopupMessage ShowInsufficientAlert(IBasePrice price, long amount, PaymentFailure failure) =>
        balances.ShowInsufficientAlert(FindFailure(price, amount).Part ?? PartsOf(price).First(), amount, failure);

    /// <summary>
    /// The parts have to be merged before this check: two of 60 would each pass with a balance of
    /// 100, though 120 are needed. If nothing is lacking the default tuple comes back, so None has
    /// to be the enum's zero value.
    /// </summary>
    private (IBasePrice? Part, PaymentFailure Failure) FindFailure(IBasePrice price, long amount) => PartsOf(price)
        .Select(part => ((IBasePrice?)part, Failure: balances.HasSufficientBalance(part, amount)))
        .FirstOrDefault(static part => part.Failure != PaymentFailure.None);

    /// <summary>What is paid with the same thing counts together.</summary>
    internal static IEnumerable<IBasePrice> PartsOf(IBasePrice price) => new PriceAmount(price, 1).Parts
        .GroupBy(MeansOf)
        .Select(static parts =>
        {
            var whole = parts.First();
            whole.Amount = parts.Sum(static part => part.Amount);
            return whole;
        });

    /// <summary>Whether it takes no more of anything than the other price.</summary>
    internal static bool IsWithin(IBasePrice price, IBasePrice other)
    {
        var most = PartsOf(other).ToDictionary(MeansOf, static part => part.Amount);
        // What the other price doesn't contain counts as 0, so 100 of one currency and 1 of
        // another isn't within 200 of the first.
        return PartsOf(price).All(part => part.Amount <= most.GetValueOrDefault(MeansOf(part)));
    }

    private static object MeansOf(IBasePrice part) => part switch
    {
        IPrice { Currency: var currency } => currency,
        VOProductPrice { ProductId: var product } => product,
        _ => part,
    };
}
