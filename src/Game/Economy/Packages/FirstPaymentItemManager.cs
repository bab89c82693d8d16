using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Knows which present comes with a first purchase now, and whether the player has had it.</summary>
public sealed class FirstPaymentItemManager(IPaymentConfigService config)
{
    public VOFirstPaymentItem? CurrentItem => config.FirstPaymentItems.FirstOrDefault(static item =>
        !(item.StartDate?.DateTime > EpochTime.NOW().DateTime) && !(item.EndDate?.DateTime < EpochTime.NOW().DateTime));

    private static IStatistics Statistics => ServiceLocator.GetService<IStatistics>();

    public static bool IsReceived(VOFirstPaymentItem item) =>
        Statistics.GetStatValue(StatisticTypes.TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_DYNAMIC + item.Id) > 0
        || (item is { StartDate: null, EndDate: null }
            && Statistics.GetStatValue(StatisticTypes.TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_OLD) > 0);

    public void OnFpiReceived()
    {
        if (CurrentItem is { } item && !IsReceived(item)) Statistics.Raise(Tallies.FirstPaymentItemReceived(item.Id));
    }
}
