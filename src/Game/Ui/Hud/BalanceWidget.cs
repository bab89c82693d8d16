/*
 * Shows two balances on a pair of plates and tells flying gains where to land. BalanceChanged
 * leads through the Refresh of the base to Show, which reads both balances afresh, unless some
 * sender is holding the display still. The static drop locations go through the instance that
 * OnAwake sets and Dipose clears.
 */
using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The player's coins and diamonds. What he gains flies here.</summary>
public sealed class BalanceWidget : GainsWidget
{
    private static BalanceWidget? instance;

    private IBalanceProvider balances = null!;

    public AmountPlate Coins = null!, Diamonds = null!;

    /// <summary>Where coins land, and whatever has no place of its own. From the middle of the canvas.</summary>
    public static Vector2 DEFAULT_DROP_LOCATION => instance?.Coins.DropLocation ?? default;

    public static Vector2 PREMIUM_DROP_LOCATION => instance?.Diamonds.DropLocation ?? default;

    /// <summary>
    /// Premium alone goes to the diamonds; any other currency lands on the coins.
    /// </summary>
    public static Vector2 GetDropLocationForCurrency(Currency currency) =>
        currency == Currency.Premium ? PREMIUM_DROP_LOCATION : DEFAULT_DROP_LOCATION;

    [Operation]
    public void OnBankClicked() => FeatureLocks.Enter(this, UnlockableFeature.Bank, () => Open(CurrencyShop.Bank));

    [Operation]
    public void OnPremiumClicked() => Open(CurrencyShop.Premium);

    protected override void registerServices()
    {
        base.registerServices();
        balances = Services.GetService<IBalanceProvider>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        instance = this;
    }

    protected override void Init()
    {
        // The base calls Refresh, and so Show, in here: balances must be set by then.
        base.Init();
        ListenTo<BalanceChanged>(_ => Refresh());
    }

    protected override void Dipose()
    {
        base.Dipose();
        // A newer widget may have taken the field in its OnAwake; its entry must outlive this one.
        if (instance == this) instance = null;
    }

    protected override void Show()
    {
        Coins.Show(balances.GetBalance(Currency.Default));
        Diamonds.Show(balances.GetBalance(Currency.Premium));
    }

    private void Open(CurrencyShop shop)
    {
        PopupManager.Instance?.MakeWay();
        Services.GetService<IPaymentManager>().Shops.Open(shop);
    }
}
