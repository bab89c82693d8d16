/*
 * Passes the package's price to the base request, carries out the package's rewards as the command
 * runs, and adds the package and the season to the data that go with it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Buys points of the season.</summary>
public sealed class BuySeasonPassPackageRequest(VOSeasonPassCurrencyPackages package) : BasePaymentRequest(package.Price)
{
    public override string CommandName => "buySeasonPassPackage";

    protected override void ExecuteCommand()
    {
        // The base comes first, and the rewards follow it.
        base.ExecuteCommand();
        package.Rewards.ExecuteAll();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("package_id", package.ID);
        data.Add("season_pass_id", ServiceLocator.GetService<ISeasonPassManager>().GetSeasonPassID());
    }
}
