using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.BonusCodes;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Economy;

/// <summary>Shows what is sold and given for its pictures.</summary>
internal sealed class StoreScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(PremiumShopWindow)),
        new(typeof(BankWindow)),
        new(typeof(BonusCodeWindow)),
        Popup<ChoosePaymentRewardsNotification>(static () => new ChoosePaymentRewardsNotificationData { UserPayment = Sample() }),
        Popup<ExternalRewardReceivedNotification>(static () => new ExternalRewardReceivedNotificationData
        {
            Title = Loca.Get("popup_payment_successful_title"), Content = Loca.Get("popup_payment_successful_content"),
            ExternalRewardData = Sample(),
        }, "alert_button_ok"),
    ];

    private static VOUserPayment Sample() => new()
    {
        Amount = 100, PaymentItemChoices = [[Item(new GrantBalanceAction { Currency = Currency.Default, Amount = 500 })], [Item(new GrantXpAction { Amount = 50 })]],
    };

    private static VOPaymentItemAmount Item(IAction action) => new() { PaymentItem = new(action) };
}
