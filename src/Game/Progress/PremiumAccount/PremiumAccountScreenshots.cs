/*
 * Lists the steps by which the screenshot tool opens each premium account window and popup.
 * Windows are named by type alone, while popups bring a function that makes their data and, where
 * needed, the key of a button text. Most of that data is made up on the spot, such as 7 stamps or
 * a price of 12.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;
using Halvorn.Fennic.Progress.PremiumAccount.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>Shows the windows and popups of the premium account for their pictures.</summary>
internal sealed class PremiumAccountScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// The stamp shop and the level-up popup take their contents from the real manager, so
    /// templates must be loaded, and level 10 must be among them, for these pictures to show
    /// anything meaningful. The list is built anew each time it is read.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(ExtendPremiumAccountWindow)),
        new(typeof(PremiumAccountLevelWindow)),
        new(typeof(PremiumAccountWindow)),
        Popup<PremiumAccountConfirmationNotification>(static () => new PremiumAccountConfirmationNotificationData
        {
            Title = SampleTitle, Content = SampleText, WarningText = SampleText, NewTier = 1, Price = new VOPrice(12, Currency.Premium),
        }),
        Popup<StampCardCompleteNotification>(
            static () => new StampCardCompleteNotificationData(), "alert_button_great"),
        Popup<StampChooseAnimalNotification>(static () => new StampChooseAnimalNotificationData
        {
            StampTemplates = Premium.GetPremiumAccountStampTemplates(),
        }),
        Popup<StampNotification>(static () => new StampNotificationData { CurrentStamps = 7 }, "btn_extend_pma"),
        Popup<BuyPremiumLevelUpNotification>(static () => new StandardNotificationData(true)),
        Popup<PremiumAccountLevelUpNotification>(
            static () => new PremiumAccountLevelUpNotificationData { NewLevel = Premium.GetLevelManager().GetLevelTemplateByLevel(10)! },
            "popup_pma_levelup_button"),
        Popup<CollectPremiumDailyBonusNotification>(static () => new StandardNotificationData(false)),
    ];

    /// <summary>
    /// Looked up at each use, so the class can be created before the service is registered.
    /// </summary>
    private static IPremiumAccountManager Premium => ServiceLocator.GetService<IPremiumAccountManager>();
}
