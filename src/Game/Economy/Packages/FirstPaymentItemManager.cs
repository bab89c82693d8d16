/*
 * Picks the first-purchase present that is valid at this moment from the configuration, and reads
 * from the player's statistics whether he has had it. Nothing is kept here, so the answer can
 * change from one call to the next as time passes.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Integrations.PushNotifications;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Knows which present comes with a first purchase now, and whether the player has had it.</summary>
public sealed class FirstPaymentItemManager(IPaymentConfigService config)
{
    /// <summary>
    /// A missing date leaves that side open: a comparison with null is false, and the negation
    /// makes it pass. If several items are valid, the first in the configuration wins.
    /// </summary>
    public VOFirstPaymentItem? CurrentItem => config.FirstPaymentItems.FirstOrDefault(static item =>
        !(item.StartDate?.DateTime > EpochTime.NOW().DateTime) && !(item.EndDate?.DateTime < EpochTime.NOW().DateTime));

    private static IStatistics Statistics => ServiceLocator.GetService<IStatistics>();

    /// <summary>
    /// An item without any dates also counts as received by the old statistic, which has no item
    /// id; an item with a date is judged by its own statistic alone.
    /// </summary>
    public static bool IsReceived(VOFirstPaymentItem item) =>
        Statistics.GetStatValue(StatisticTypes.TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_DYNAMIC + item.Id) > 0
        || (item is { StartDate: null, EndDate: null }
            && Statistics.GetStatValue(StatisticTypes.TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_OLD) > 0);

    /// <summary>Reminds the player of a present that is about to disappear.</summary>
    public void Remind()
    {
        var notes = ServiceLocator.GetService<IPushNotificationsManager>();
        if (CurrentItem is not { EndDate: { } end } item || IsReceived(item)) return;
        if (notes.GetTemplatesById("payment_item") is not [var words, ..]) return;
        // Set for one day before the end: an item that ends on the 10th at 12:00 reminds on the
        // 9th at 12:00.
        notes.SendNotification(new(
            Loca.Get(words.TitleKey), Loca.Get(words.TextKey), end.DateTime.AddDays(-1), PushNotificationType.PaymentItem, item.Id)
            { LargeIconName = words.Icon });
    }

    public void OnFpiReceived()
    {
        if (CurrentItem is { } item && !IsReceived(item)) Statistics.Raise(Tallies.FirstPaymentItemReceived(item.Id));
    }
}
