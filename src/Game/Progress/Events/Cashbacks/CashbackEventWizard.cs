/*
 * Runs a cashback from start to payout. ActivateEvent raises the tally for the start, Spent reads
 * the diamonds counted in the statistics, and the reached threshold sets the percentage for the
 * gain. DeactivateEvent tells the player and credits the premium currency, while the window gets
 * the threshold as it stands on opening.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>Counts the diamonds from the beginning, and gives some back at the end.</summary>
public sealed class CashbackEventWizard : EventWizard<CashbackEvent>
{
    /// <summary>Who gets nothing back is told so only for a week.</summary>
    private const long NewsSeconds = 604800;

    private static IStatistics Statistics => ServiceLocator.GetService<IStatistics>();

    /// <summary>Diamonds since the event has begun.</summary>
    public static long Spent => (long)Statistics.GetStatValue(StatisticTypes.TYPE_CASHBACK_PREMIUM_COUNT);

    /// <returns>None if even the least is not reached.</returns>
    public VOCashbackThreshold? GetCurrentThreshold() =>
        Cashback.Reached(Event!.CashbackThresholds, static tier => tier.Threshold, Spent);

    /// <summary>
    /// The percentage applies to all that was spent, not just to the part above the threshold.
    /// </summary>
    public long GetCurrentPremiumGain() => GetCurrentThreshold() is { } tier ? Cashback.Gain(Spent, tier.Percent) : 0;

    public override Dictionary<string, string> ActivateEvent()
    {
        Statistics.Raise(Tallies.CashbackStarted());
        return [];
    }

    public override void DeactivateEvent()
    {
        // Below the lowest threshold there is neither a message nor a payout.
        if (GetCurrentThreshold() is null) return;
        // Read once, so that the message and the credit name the same amount.
        var (spent, gain) = (Spent, GetCurrentPremiumGain());
        // A gain is told however late it comes. With a gain of 0 the message still appears 604799
        // seconds after the removal date, but not at 604800.
        if (gain > 0 || EpochTime.NOW() - Event!.RemoveDate! < NewsSeconds)
        {
            Bus.Show(new ShowTextMessage(
                this,
                Loca.Get("cashback_event_finished_text", "spent", StringUtils.FormatNumber(spent), "cashback", StringUtils.FormatNumber(gain)),
                Loca.Get("cashback_event_finished_title"), Icons.CURRENCY_PREMIUM));
        }
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency.Premium] = gain });
    }

    /// <summary>
    /// The window looks this threshold up in the event's own list, so it must be an entry of that
    /// list.
    /// </summary>
    public override void OpenEventPopup() =>
        Open(typeof(CashbackEventWindow), new CashbackEventWindowAction(Event!, GetCurrentThreshold()));
}
