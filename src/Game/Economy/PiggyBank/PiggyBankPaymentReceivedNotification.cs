/*
 * Shows the diamonds from an opened piggy bank as a reward. The action is made only for the view
 * to display; nothing is booked here.
 */
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.PiggyBank;

/// <summary>The popup that shows what was in the piggy bank.</summary>
public sealed class PiggyBankPaymentReceivedNotification : AbstractNotification<PiggyBankPaymentReceivedNotificationData>
{
    public ActionViewModel Reward = null!;

    protected override void ProcessData(PiggyBankPaymentReceivedNotificationData data) =>
        Reward.Action = new GrantBalanceAction { Currency = Currency.Premium, Amount = data.Amount };
}
