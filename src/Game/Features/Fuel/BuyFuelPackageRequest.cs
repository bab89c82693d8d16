/*
 * Adds the fuel to the balance when the purchase is executed, and takes it off again if that must
 * be undone. The server is told the id of the package, not its amount.
 */
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>The player buys a package of fuel.</summary>
public class BuyFuelPackageRequest(FuelPackage package) : BasePaymentRequest(package.Price)
{
    public override string CommandName => "buyFuelPackage";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        BalanceProvider.UpdateBalance(new BalanceChange { [Currency.Fuel] = package.FuelAmount });
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("package_id", package.Id);
    }

    /// <summary>What has been burnt meanwhile can't be given back.</summary>
    protected override bool RevertExecution()
    {
        // With 50 bought and 30 left, nothing is taken and false is returned; with exactly 50
        // left, it goes down to 0.
        if (BalanceProvider.GetBalance(Currency.Fuel) < package.FuelAmount) return false;

        BalanceProvider.UpdateBalance(new BalanceChange { [Currency.Fuel] = -package.FuelAmount });
        return true;
    }
}
