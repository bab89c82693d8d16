/*
 * Lists the fuel packages and starts the purchase of the one that is clicked. Describe joins an id
 * with its amount and its price, and asks payments for the latter, so registerServices has to run
 * before Init. A card hands its package back to BuyFuelPackage, which has the player confirm
 * before the request is executed.
 */
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Rules.Fuel;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>Offers the packages of fuel.</summary>
public class BuyFuelNotification : AbstractNotification<BuyFuelNotificationData>
{
    private IPaymentManager payments = null!;

    public ListConfig PackageList = null!;

    public void BuyFuelPackage(FuelPackage package)
    {
        if (!IsOpen) return;

        var request = new BuyFuelPackageRequest(package);
        request.ShowConfirmationPopup(
            Loca.Get("buy_fuel_pkg_confirm_title"), Loca.Get("buy_fuel_pkg_confirm_text"), _ => payments.ExecuteRequest(request),
            package.IconName);
        // The confirmation holds the request and payments by itself, so it still works once this
        // window is closed.
        Close();
    }

    protected override void registerServices()
    {
        base.registerServices();
        payments = Services.GetService<IPaymentManager>();
    }

    protected override void Init()
    {
        base.Init();
        PackageList.Show<FuelPackage, FuelPackageViewModel>(
            [.. FuelPackages.Ids.Select(Describe)], static (view, package) => view.Package = package);
    }

    private FuelPackage Describe(string id) => new(id, (int)Const.Get(FuelPackages.AmountConstant(id)), payments.GetBuyOption(id));
}
