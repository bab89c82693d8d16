using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Shows the popups that ask before something is paid for their pictures.</summary>
internal sealed class PaymentScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<PaymentConfirmationNotification>(static () => new PaymentConfirmationNotificationData
        {
            Title = SampleTitle, Content = SampleText, Icon = Icons.BOOSTER_KEY, Price = new VOPrice(20, Currency.Premium),
        }) with { Place = 13 },
        Popup<PaymentSelectPriceNotification>(static () => new PaymentSelectPriceNotificationData
        {
            Title = SampleTitle, Content = SampleText, Icon = Icons.XP,
            PriceOptions = [new VOPrice(20, Currency.Premium), new VOPrice(20000, Currency.Default)],
        }) with { Place = 14 },
    ];
}
