/*
 * Books the coins for a number of diamonds, tells the server only how many diamonds were given,
 * and can take the coins back if the exchange is reverted.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Bank;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy.Bank;

/// <summary>The player gets coins for diamonds.</summary>
public sealed class ExchangeDiamondsRequest(int diamonds) : BasePaymentRequest(new VOPrice(diamonds, Currency.Premium))
{
    /// <summary>
    /// Set when the command executes, so that a revert takes back exactly what was booked.
    /// </summary>
    private long coins;

    public override string CommandName => "exchangeDiamonds";

    /// <summary>
    /// Static, so that the bank window can show the same figure that is booked later.
    /// </summary>
    public static long CoinsFor(int diamonds) => DiamondExchange.CoinsFor(diamonds, Const.Get(DiamondExchange.Rate));

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        coins = CoinsFor(diamonds);
        BalanceProvider.UpdateBalance(new(coins));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("diamond_amount", diamonds);
    }

    /// <summary>Coins that have been spent meanwhile can't be taken back.</summary>
    protected override bool RevertExecution()
    {
        // With 500 coins booked and 300 left, this returns false and leaves the balance untouched.
        if (BalanceProvider.GetBalance(Currency.Default) < coins) return false;
        BalanceProvider.UpdateBalance(new(-coins));
        return true;
    }
}
