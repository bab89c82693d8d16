/*
 * Sells coins for diamonds: the payment is taken first, then the coins are worked out from the
 * amount and the rate in the constants.
 */
using Halvorn.Fennic.Rules.Bank;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Bank;

/// <summary>Gives coins for diamonds.</summary>
internal sealed class Bank(Payments payments, GameConstants constants) : IFeature
{
    [Command]
    public void ExchangeDiamonds(Player player, int diamondAmount, Price pricePayed)
    {
        // Zero and negative amounts stop here, before they become a price.
        if (diamondAmount < 1) throw new Refusal("There is nothing to exchange.");
        payments.TakeAgreed(player, new BalancePrice(diamondAmount, Currency.Premium), pricePayed);
        payments.Give(player, DiamondExchange.CoinsFor(diamondAmount, constants[DiamondExchange.Rate]));
    }
}
