using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>The base of the panels of tools that burn fuel. Its gauge shows how much would be left, and leads to more.</summary>
public abstract class FuelToolPanel : ToolPanel
{
    private long spent;

    public ProgressBar ProgressBar = null!;

    [Operation]
    public virtual void OnBuyMoreFuel() => Services.GetService<FuelShop>().Open();

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => ShowSpent(spent));
    }

    /// <param name="fuel">What the work would cost as it is now.</param>
    protected void ShowSpent(long fuel)
    {
        var balance = Services.GetService<IBalanceProvider>().GetBalance(Currency.Fuel);
        spent = fuel;
        ProgressBar.UpdateCurrentAndMaxAmount(balance - spent, balance);
    }
}
