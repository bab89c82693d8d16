using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Payment;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.PremiumShop;

/// <summary>The base of windows that sell packages of the store. They follow each purchase, and look again every second.</summary>
public abstract class StoreWindow : BaseWindow, IPurchaseListener
{
    protected VevAravivaZazozed Store { get; private set; } = null!;

    /// <summary>One thing is bought after the other.</summary>
    protected bool IsBusy => Store.IsPurchasing || Store.HasUnconfirmed;

    public void Buy(ZazPaymentPackage package) => ParkQuestion.Ask(package.Actions, () =>
    {
        // Some packages are only for who has earned them, and he may have done so just now.
        Services.GetService<IBatchManager>().ExecuteBatch();
        Store.Purchase(Store.GetPackage(package.PackageId));
    });

    void IPurchaseListener.OnPurchaseInitiated(Purchase purchase) => Refresh();
    void IPurchaseListener.OnPurchaseSuccess(Purchase purchase) => Refresh();
    void IPurchaseListener.OnPurchaseCanceled(Purchase purchase) => Refresh();
    void IPurchaseListener.OnPurchaseCompleted(Purchase purchase) => Refresh();

    void IPurchaseListener.OnPurchaseFailed(Purchase purchase)
    {
        Refresh();
        Bus.Show(new ShowErrorMessage(this, Loca.Get("payment_failed_text")));
    }

    protected abstract void Refresh();

    protected override void registerServices()
    {
        base.registerServices();
        Store = PublisherServices.GetService<VevAravivaZazozed>();
    }

    protected override void Init()
    {
        base.Init();
        Store.Register(this);
        ListenTo<TemporaryPaymentPackagesChangedMessage>(_ => Refresh());
        Refresh();
        StartTimer(1);
    }

    protected override void DeInit()
    {
        base.DeInit();
        Store.Unregister(this);
    }
}
