using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>Shows what the trader has brought.</summary>
public sealed class PersonalizedOffersWindow : BaseWindow
{
    private IPersonalizedOfferManager manager = null!;

    public ListConfig Items = null!;
    public Text TimeLeft = null!;

    public void Buy(VOPersonalizedOfferItem item)
    {
        if (manager.Offer is not { } offer) return;
        var request = new BuyPersonalizedOfferRequest(offer, item);
        var name = Services.GetService<IProductManager>().GetTemplate(item.ProductId).Translation;
        ParkQuestion.Ask([new AddProductAction { ProductId = item.ProductId, Amount = item.Amount }], () => request.ShowConfirmationPopup(
            Loca.Get("trader_window_title"), Loca.Get("special_offer_buy_text", "name", name),
            _ =>
            {
                if (Services.GetService<IPaymentManager>().ExecuteRequest(request)) Refresh();
            }, "icon_sale_pin"));
    }

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IPersonalizedOfferManager>();
    }

    protected override void Init()
    {
        base.Init();
        Refresh();
        StartTimer(1);
    }

    /// <summary>It goes with the trader.</summary>
    protected override void OnTimerTick()
    {
        if (manager.Offer is { IsOpen: true } offer)
            TimeLeft.Content = Loca.Get("special_offer_time", "time", DateUtils.timeSpanString(offer.EndDate.GetRemainingSeconds()));
        else if (manager.Offer is not null) OnCloseClicked();
    }

    private void Refresh()
    {
        Items.Show(
            [.. manager.Offer?.Items.Where(static item => !item.Bought) ?? []],
            static (PersonalizedOfferItemView card, VOPersonalizedOfferItem item) => card.Show(item));
        manager.Refresh();
    }
}
