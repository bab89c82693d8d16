using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Construction;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>The base of what ends a wait at once, for a price that counts each hour that has begun.</summary>
/// <param name="option">The name of the price of an hour.</param>
/// <param name="end">When it would be over.</param>
public abstract class SkipWaitRequest(string option, Func<EpochTime?> end) : BasePaymentRequest(() => PriceOf(option, end()))
{
    protected override bool IsStillPossible => end() is not null;

    private static VOPrice PriceOf(string option, EpochTime? end)
    {
        var hour = ServiceLocator.GetService<IPaymentManager>().GetBuyOption(option);
        return new(BuildTimes.PriceToFinish(hour.Amount, end?.GetRemainingSeconds() ?? 0), hour.Currency);
    }
}
