/*
 * Yields the steps that picture the season's screens: three windows given by type alone, and one
 * window and three popups that get their data from static lambdas. A lambda reads its data when it
 * is called, not when the list is made. The last one takes the first product of the section
 * SeasonsAll, so it needs a season whose section holds something.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Shows the windows and popups of the season that runs for their pictures.</summary>
internal sealed class SeasonPassScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(SeasonPassWindow)),
        new(typeof(SeasonPassQuizWindow)),
        new(typeof(SeasonPassShopWindow)),
        Window<BuySeasonPassWindow>(static () => new BuySeasonPassWindowAction(SeasonPassType.Premium)),
        Popup<SeasonPassBoughtNotification>(static () => new SeasonPassBoughtNotificationData(SeasonPassType.Premium), "alert_button_ok"),
        Popup<BuySeasonPassCurrencyNotification>(static () => new BuySeasonPassCurrencyNotificationData()),
        Popup<BuySeasonPassShopItemNotification>(static () => new BuySeasonPassShopItemNotificationData(
            ServiceLocator.GetService<ISeasonPassManager>().SeasonPassTemplate!.ShopProducts!.SeasonsAll![0], static () => { })),
    ];
}
