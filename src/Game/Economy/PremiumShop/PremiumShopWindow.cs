using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Payment;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.PremiumShop;

/// <summary>The diamond shop.</summary>
public sealed class PremiumShopWindow : BaseWindow, IPurchaseListener
{
    private VevAravivaZazozed store = null!;
    private bool wasAvailable;
    private string? sale;

    public ListConfig Packages = null!;
    public Text Notice = null!;
    public Image Sale = null!;

    public void Buy(ZazPaymentPackage package) =>
        ParkQuestion.Ask(package.Actions, () => store.Purchase(store.GetPackage(package.PackageId)));

    public void OnPurchaseInitiated(Purchase purchase) => Refresh();
    public void OnPurchaseSuccess(Purchase purchase) => Refresh();
    public void OnPurchaseCanceled(Purchase purchase) => Refresh();
    public void OnPurchaseCompleted(Purchase purchase) => Refresh();

    public void OnPurchaseFailed(Purchase purchase)
    {
        Refresh();
        Bus.Publish<ShowPopupMessage>(new ShowErrorMessage(this, Loca.Get("payment_failed_text")));
    }

    protected override void registerServices()
    {
        base.registerServices();
        store = PublisherServices.GetService<VevAravivaZazozed>();
    }

    protected override void Init()
    {
        base.Init();
        store.Register(this);
        ListenTo<TemporaryPaymentPackagesChangedMessage>(_ => Refresh());
        Refresh();
        StartTimer(1);
    }

    protected override void DeInit()
    {
        base.DeInit();
        store.Unregister(this);
    }

    protected override void OnTimerTick()
    {
        if (store.IsAvailable != wasAvailable) Refresh();
        ShowNotice();
        foreach (var card in Packages.Object.Children.Select(static view => view.Find<PremiumPackageView>()).OfType<PremiumPackageView>())
            card.ShowTerms(store.IsPurchasing);
    }

    private void Refresh()
    {
        wasAvailable = store.IsAvailable;
        Packages.Show(
            [.. wasAvailable ? store.GetPackagesByCategory(PaymentItemCategory.common).Where(static package => package.NextTime is not null) : []],
            (PremiumPackageView card, ZazPaymentPackage package) => card.Show(package, store.IsPurchasing));
        ShowNotice();
        ShowSale();
    }

    private void ShowNotice()
    {
        Notice.Content = !store.IsAvailable ? Loca.Get("premium_shop_not_available")
            : store.HasUnconfirmed ? Loca.Get("payment_pending_text")
            : Loca.Get("premium_shop_text");
    }

    private void ShowSale()
    {
        var picture = store.Events.FirstOrDefault(static sale => sale.IsRunning(EpochTime.NOW().ToLong()))?.Image;
        Sale.Object.ActiveSelf = picture is not null;
        if (picture is not null && picture != sale) Services.GetService<ImageLoader>().Load(new(picture) { Icon = Sale });
        sale = picture;
    }
}
