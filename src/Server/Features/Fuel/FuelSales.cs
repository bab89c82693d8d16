/*
 * Sells fuel in one command: the id is checked, the price taken, then the amount from the
 * constants given.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Fuel;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Fuel;

/// <summary>Sells fuel by the package.</summary>
internal sealed class FuelSales(Payments payments, GameConstants constants) : IFeature
{
    [Command]
    public void BuyFuelPackage(Player player, string packageId, Price pricePayed)
    {
        // The id also forms the name of a constant below, so it must be a listed one.
        if (!FuelPackages.Ids.Contains(packageId)) throw new Refusal($"There is no package \"{packageId}\" of fuel.");

        // Taken first, so an exception here leaves no fuel given.
        payments.TakeAgreed(player, payments.GetBuyOption(packageId), pricePayed);
        payments.Give(player, (int)constants[FuelPackages.AmountConstant(packageId)], Currency.Fuel);
    }
}
