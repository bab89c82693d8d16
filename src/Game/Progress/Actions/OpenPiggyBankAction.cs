/*
 * Pays out the piggy bank: Execute reads the reward, shows a receipt, credits the diamonds, raises
 * the statistic, resets the bank and tells the payment side. Receipt needs only an amount, so
 * RewardScreenshots can show the same popup without a bank.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player what is in the piggy bank, once he has bought it.</summary>
[HideInMistvaleEditor]
public class OpenPiggyBankAction : VOAction
{
    public override bool IsSupported => ServiceLocator.HasService<IPiggyBankManager>();

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        var bank = ServiceLocator.GetService<IPiggyBankManager>();
        // Read once and ahead of Reset, so that the receipt and the balance get the same number,
        // taken while the bank still holds it.
        var diamonds = bank.GetCurrentReward();
        Bus.Show(new ShowPopupMessage(
            this, typeof(PiggyBankPaymentReceivedNotification), [new(Loca.Get("alert_button_ok"), null)], Receipt(diamonds)));
        // Credits the diamonds as premium currency; the popup above only displays them.
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new(premiumAmount: diamonds));
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.PiggyBankOpened());
        bank.Reset();
        PublisherServices.GetService<VevAravivaZazozed>().FirstPaymentItemManager.OnFpiReceived();
    }

    internal static PiggyBankPaymentReceivedNotificationData Receipt(int diamonds) => new()
    {
        Title = Loca.Get("piggybank_payment_received_notification_title"),
        Content = Loca.Get("piggybank_payment_received_notification_text"),
        Amount = diamonds,
    };
}
