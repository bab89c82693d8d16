/*
 * Shows the fuel balance, and opens the fuel shop on a click.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>The player's fuel among his balances. A click on it offers more.</summary>
public sealed class FuelWidget : ViewModelBehavior
{
    public AmountPlate Fuel = null!;

    [Operation]
    public void OnBuyMoreFuel() => Services.GetService<FuelShop>().Open();

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => Refresh());
        // The message tells of changes alone, so the balance of the beginning has to be fetched
        // once by hand.
        Refresh();
    }

    private void Refresh() => Fuel.Show(Services.GetService<IBalanceProvider>().GetBalance(Currency.Fuel));
}
