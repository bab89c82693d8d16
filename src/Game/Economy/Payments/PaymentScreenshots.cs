/*
 * Offers two payment popups filled with sample data to the screenshot catalogue, one with a single
 * price and one with a choice between premium and default currency. Steps holds only factories, so
 * the data of a popup is built when its factory is called. Both initialisation hooks run the same
 * check of the store.
 */
using System.Collections;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Shows the popups that ask before something is paid for their pictures.</summary>
internal sealed class PaymentScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<PaymentConfirmationNotification>(static () => new PaymentConfirmationNotificationData
        {
            Title = SampleTitle, Content = SampleText, Icon = Icons.BOOSTER_KEY, Price = new VOPrice(20, Currency.Premium),
        }),
        Popup<PaymentSelectPriceNotification>(static () => new PaymentSelectPriceNotificationData
        {
            Title = SampleTitle, Content = SampleText, Icon = Icons.XP,
            PriceOptions = [new VOPrice(20, Currency.Premium), new VOPrice(20000, Currency.Default)],
        }),
    ];

    /// <summary>
    /// CheckStore has no yield, so it runs during this call: a store that isn't available throws
    /// here at once, and null means that there is nothing to wait for.
    /// </summary>
    public override IEnumerator? InitializeWindows() => CheckStore();

    public override IEnumerator? InitializeNotifications() => CheckStore();

    /// <summary>Without the store, half of the windows would have no prices.</summary>
    private static IEnumerator? CheckStore() => PublisherServices.GetService<VevAravivaZazozed>().IsAvailable
        ? null
        : throw new InvalidOperationException("payment not initialized");
}
