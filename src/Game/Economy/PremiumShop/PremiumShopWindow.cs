/*
 * Shows the packages on sale, a notice about the store and the picture of a running sale. Refresh
 * builds everything; a timer tick renews just the notice and the buttons, unless the store has
 * become available or unavailable since. The two private fields remember what was last shown, to
 * tell whether something has changed.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Economy.PremiumShop;

/// <summary>The diamond shop.</summary>
public sealed class PremiumShopWindow : StoreWindow
{
    private bool wasAvailable;
    private string? sale;

    public ListConfig Packages = null!;
    public Text Notice = null!;
    public Image Sale = null!;

    protected override void OnTimerTick()
    {
        if (Store.IsAvailable != wasAvailable) Refresh();
        ShowNotice();
        // OfType also drops the nulls of children that have no package card.
        foreach (var card in Packages.Object.Children.Select(static view => view.Find<PremiumPackageView>()).OfType<PremiumPackageView>())
            card.ShowTerms(IsBusy);
    }

    protected override void Refresh()
    {
        wasAvailable = Store.IsAvailable;
        var packages = wasAvailable ? Store.GetPackagesByCategory(PaymentItemCategory.common) : [];
        // Packages without a NextTime aren't listed.
        Packages.Show(
            [.. packages.Where(static package => package.NextTime is not null)],
            (PremiumPackageView card, ZazPaymentPackage package) => card.Show(package, IsBusy));
        ShowNotice();
        ShowSale();
    }

    private void ShowNotice()
    {
        // The order counts: an unavailable store hides the notice about an unconfirmed payment.
        Notice.Content = !Store.IsAvailable ? Loca.Get("premium_shop_not_available")
            : Store.HasUnconfirmed ? Loca.Get("payment_pending_text")
            : Loca.Get("premium_shop_text");
    }

    private void ShowSale()
    {
        var picture = Store.Events.FirstOrDefault(static sale => sale.IsRunning(EpochTime.NOW().ToLong()))?.Image;
        Sale.Object.ActiveSelf = picture is not null;
        // Loads the picture only when it differs from the last one, since Refresh may run many
        // times during one sale.
        if (picture is not null && picture != sale) Services.GetService<ImageLoader>().Load(new(picture) { Icon = Sale });
        sale = picture;
    }
}
