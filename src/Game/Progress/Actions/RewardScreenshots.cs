/*
 * Lists popups with sample data for screenshots. The receipt comes from
 * OpenPiggyBankAction.Receipt with 120 diamonds, so no bank is emptied and no balance changes.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Economy.Promos;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Shows the popups that actions open for their pictures.</summary>
internal sealed class RewardScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<RefRewardNotification>(Present, "alert_button_ok"),
        Popup<PiggyBankPaymentReceivedNotification>(static () => OpenPiggyBankAction.Receipt(120), "alert_button_ok"),
    ];

    /// <summary>
    /// Relies on the promo manager knowing a reward called "vip_paket".
    /// </summary>
    private static RefRewardNotificationData Present() =>
        new() { PromoReward = ServiceLocator.GetService<IPromoManager>().GetPromoReward("vip_paket")! };
}
