/*
 * Lets the player choose an amount of one product and buys it as that many single requests.
 * ProcessData fills the card and sets the pager's range, CheckForSufficientBalance prices the
 * chosen amount and shows or hides the button, and BuyItem closes the popup, runs the requests and
 * calls OnBought.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Asks how many of a thing the player wants for the points of the season.</summary>
public sealed class BuySeasonPassShopItemNotification : AbstractNotification<BuySeasonPassShopItemNotificationData>
{
    private IBalanceProvider balances = null!;

    public ActionViewModel RewardViewModel = null!;
    public AmountPager AmountPager = null!;
    public PriceDisplayConfig PriceConfig = null!;
    public Button BuyButton = null!;
    public Text AmountText = null!;

    private VOSeasonPassShopProduct Product => Data.Product;
    /// <summary>
    /// The cast to long comes before the multiplication, so a high price times a large amount
    /// doesn't overflow an int.
    /// </summary>
    private VOPrice TotalPrice => new((long)Product.Price * AmountPager.CurrentAmount, Currency.Season_pass);

    [Operation]
    public void BuyItem()
    {
        if (!IsOpen) return;
        Close();
        var (payments, place) = (Services.GetService<IPaymentManager>(), WorldGUIUtils.Element2UIPosition(RewardViewModel.Icon));
        // Each piece is a request of its own, and the first that fails ends the loop. Pieces
        // bought before it stay bought, and OnBought follows in either case.
        for (var bought = 0; bought < AmountPager.CurrentAmount; bought++)
            if (!payments.ExecuteRequest(new BuySeasonPassShopItemRequest(Product, place))) break;
        Data.OnBought();
    }

    /// <summary>Also when his balance has changed meanwhile.</summary>
    [Operation]
    public void CheckForSufficientBalance()
    {
        PriceConfig.Price = TotalPrice;
        BuyButton.Object.ActiveSelf = Product.Left > 0 && balances.HasSufficientBalance(TotalPrice) == PaymentFailure.None;
    }

    protected override void registerServices()
    {
        base.registerServices();
        balances = Services.GetService<IBalanceProvider>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => CheckForSufficientBalance());
    }

    protected override void ProcessData(BuySeasonPassShopItemNotificationData data)
    {
        RewardViewModel.Action = Product.Actions.AsRewards().FirstOrDefault();
        AmountText.Content = Product.LimitText;
        AmountText.Object.ActiveSelf = AmountText.Content != "";
        var affordable = balances.GetMaxPossibleBuyAmount(new VOPrice(Product.Price, Currency.Season_pass));
        // With 7 affordable and 3 left the upper end is 3. With none affordable it is still 1, and
        // the check below hides the button. Math.Max keeps the bound from falling under 1, where
        // Math.Clamp would throw.
        AmountPager.Init(1, (int)Math.Clamp(affordable, 1, Math.Max(1, Product.Left)), 1);
        // Only after the pager is set, since the total price reads its amount.
        CheckForSufficientBalance();
    }
}
