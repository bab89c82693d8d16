/*
 * Lets the player pick a number of diamonds, shows what they bring in coins, and exchanges them
 * after a confirmation. Init and each BalanceChanged message set the pager's range anew through
 * RefreshPicker, which then brings the coin text and the button into line through
 * OnDiamondValueChanged. The exchange itself is an ExchangeDiamondsRequest that the payment
 * manager executes.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.Bank;

/// <summary>Changes diamonds into coins, and leads to more diamonds.</summary>
public sealed class BankWindow : BaseWindow
{
    private IBalanceProvider balance = null!;
    private IPaymentManager paymentManager = null!;

    public AmountPager AmountPager = null!;
    public Text GoldValue = null!;
    public Button ExchangeButton = null!;
    public HintViewModel Hint = null!;

    [Operation]
    public void OnDiamondValueChanged()
    {
        GoldValue.Content = StringUtils.FormatNumber(ExchangeDiamondsRequest.CoinsFor(AmountPager.CurrentAmount));
        ExchangeButton.Interactable = AmountPager.CurrentAmount > 0;
    }

    [Operation]
    public void OnExchangeButtonClicked()
    {
        // Read once, so that the request, the text of the popup and the coins named in it agree
        // even if the pager changes while the popup is open.
        var diamonds = AmountPager.CurrentAmount;
        if (diamonds == 0) return;
        var request = new ExchangeDiamondsRequest(diamonds);
        request.ShowConfirmationPopup(
            Loca.Get("exchange_diamonds_title"),
            Loca.Get(
                "exchange_diamonds_content", "premiumAmount", StringUtils.FormatNumber(diamonds),
                "defaultAmount", StringUtils.FormatNumber(ExchangeDiamondsRequest.CoinsFor(diamonds))),
            _ =>
            {
                // Runs only from the popup's callback; until then nothing has been exchanged.
                paymentManager.ExecuteRequest(request);
                OnCloseClicked();
            },
            Currency.Default.IconName);
    }

    [Operation]
    public void OnDiamondShopButtonClicked() => paymentManager.Shops.Open(CurrencyShop.Premium);

    protected override void registerServices()
    {
        base.registerServices();
        (balance, paymentManager) = (Services.GetService<IBalanceProvider>(), Services.GetService<IPaymentManager>());
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => RefreshPicker());
        // The listener hears only later changes, so the first range has to be set here. It needs
        // the balance provider that registerServices fetches.
        RefreshPicker();
    }

    protected override void LateInit()
    {
        base.LateInit();
        Hint.Config = new("hint_bank", Loca.Get("hint_bank_window"));
        Hint.Refresh();
    }

    private void RefreshPicker()
    {
        AmountPager.Init(0, (int)balance.GetMaxPossibleBuyAmount(new VOPrice(1, Currency.Premium)), 0);
        // Called directly, so the coin text and the button fit the new range whether or not the
        // pager reports a change.
        OnDiamondValueChanged();
    }
}
