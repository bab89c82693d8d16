/*
 * Fills a list with the packages of the season's template, one card for each, and sells the one
 * that a card hands to BuyCurrencyPackage. The request goes to the payment manager only from the
 * callback of a confirmation popup.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Offers packages of the season's points.</summary>
public sealed class BuySeasonPassCurrencyNotification : AbstractNotification<BuySeasonPassCurrencyNotificationData>
{
    public ListConfig PackageList = null!;

    [Operation]
    public void BuyCurrencyPackage(VOSeasonPassCurrencyPackages package)
    {
        // Clicks count only while the popup is open.
        if (!IsOpen) return;
        var request = new BuySeasonPassPackageRequest(package);
        request.ShowConfirmationPopup(
            Loca.Get("buy_season_pass_pkg_confirm_title"), Loca.Get("buy_season_pass_pkg_confirm_text"),
            _ => Services.GetService<IPaymentManager>().ExecuteRequest(request), Icons.CURRENCY_SEASON_PASS);
        Close();
    }

    /// <summary>
    /// Without a season, or without packages in it, the list is shown empty.
    /// </summary>
    protected override void ProcessData(BuySeasonPassCurrencyNotificationData data) => PackageList.Show(
        Services.GetService<ISeasonPassManager>().SeasonPassTemplate?.Packages ?? [],
        static (SeasonPassCurrencyViewModel card, VOSeasonPassCurrencyPackages package) => card.Package = package);
}
