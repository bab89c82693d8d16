/*
 * Moves the end of the layer under work to the present second, so that the debris turns from
 * cleaning to ready and still needs its finishing click.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Debris;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The player pays for the work on a layer of debris to be done now.</summary>
public class AccelerateCleanDebrisRequest(DebrisDataProvider debris) : DebrisTimeRequest(debris, () => PriceFor(debris))
{
    public override string CommandName => "accelerateCleanDebris";

    protected override long SecondsLeft => 0;
    protected override bool IsStillPossible => Debris.IsCleaning;

    /// <summary>
    /// Passed on as a function, so each call works from the seconds left at that moment.
    /// </summary>
    private static VOPrice PriceFor(DebrisDataProvider debris)
    {
        var hour = ServiceLocator.GetService<IPaymentManager>().GetBuyOption(Clearing.AccelerateOption);
        return new(Clearing.PriceToAccelerate(hour.Amount, debris.RemainingSeconds), hour.Currency);
    }
}
