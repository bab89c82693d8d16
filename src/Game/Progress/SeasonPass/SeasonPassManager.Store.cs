/*
 * Sells the rows of rewards that cost money. BuyTier marks a row as under way and hands its
 * package to the store; a cancelled or failed purchase takes the mark away through GiveUp. The row
 * itself opens in OpenTier, which Read calls when the simulation's answer from the server lists
 * the payment. EnterStore and LeaveStore tie this to the service's life.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Payment;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <content>The rows of rewards that the store opens.</content>
public sealed partial class SeasonPassManager : IPurchaseListener
{
    private static readonly SeasonPassType[] BoughtTiers = [SeasonPassType.Premium, SeasonPassType.Vip];

    /// <summary>From the way to the store until the server has told of the payment.</summary>
    private readonly HashSet<SeasonPassType> underWay = [];

    private static VevAravivaZazozed Store => PublisherServices.GetService<VevAravivaZazozed>();

    public ZazPaymentPackage? GetPackage(SeasonPassType type) => type switch
    {
        SeasonPassType.Premium => Store.GetPackagesByCategory(PaymentItemCategory.seasonpasspremium).FirstOrDefault(),
        SeasonPassType.Vip => Store.GetPackagesByCategory(PaymentItemCategory.seasonpassvip).FirstOrDefault(),
        _ => null,
    };

    /// <summary>
    /// A row under way counts as not for sale, so a second click can't start another purchase
    /// before the server has answered.
    /// </summary>
    public bool IsForSale(SeasonPassType type) => !UserData.Owns(type) && !underWay.Contains(type);

    public void BuyTier(SeasonPassType type)
    {
        if (!IsForSale(type) || GetPackage(type) is not { } package) return;
        // Marked before the purchase starts, so that a callback finds the mark even if it comes at
        // once.
        underWay.Add(type);
        Store.Purchase(Store.GetPackage(package.PackageId));
    }

    /// <summary>
    /// Success in the store opens nothing yet; the row stays under way until the server tells of
    /// the payment.
    /// </summary>
    void IPurchaseListener.OnPurchaseInitiated(Purchase purchase) { }
    void IPurchaseListener.OnPurchaseSuccess(Purchase purchase) { }
    void IPurchaseListener.OnPurchaseCompleted(Purchase purchase) { }
    void IPurchaseListener.OnPurchaseCanceled(Purchase purchase) => GiveUp(purchase);

    void IPurchaseListener.OnPurchaseFailed(Purchase purchase)
    {
        // The listener may hear of purchases of other things; only one that was under way here
        // brings up the message.
        if (GiveUp(purchase)) Bus.Show(new ShowErrorMessage(this, Loca.Get("payment_failed_text")));
    }

    private void EnterStore()
    {
        Store.Register(this);
        payments.Shops.Register(
            CurrencyShop.Feather,
            () => Bus.Show(new ShowPopupMessage(
                this, typeof(BuySeasonPassCurrencyNotification), null, new BuySeasonPassCurrencyNotificationData())),
            () => SeasonPassTemplate is not null);
    }

    private void LeaveStore()
    {
        underWay.Clear();
        Store.Unregister(this);
    }

    /// <returns>False if it was about something else.</returns>
    private bool GiveUp(Purchase purchase) => underWay.RemoveWhere(type => GetPackage(type)?.PackageId == purchase.Package?.Identifier) > 0;

    private void OpenTier(SeasonPassType type)
    {
        // The mark may be missing, for instance if the game was restarted after the purchase; the
        // row opens all the same.
        underWay.Remove(type);
        UserData.Open(type);
        Bus.Publish(new SeasonPassBoughtMessage(this, type));
        Bus.Show(new ShowPopupMessage(
            this, typeof(SeasonPassBoughtNotification),
            [new(Loca.Get("alert_button_ok"), _ => Bus.Publish(new Navigate(this, typeof(SeasonPassWindow))))],
            new SeasonPassBoughtNotificationData(type)));
    }
}
