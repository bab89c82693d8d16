/*
 * Lists what the trader still has and leads a purchase through its steps: the question about the
 * park, the confirmation, the payment and the hint where the goods wait. The timer keeps the
 * remaining time up to date and closes the window when the offer is over. Each redraw also makes
 * the manager check whether the trader may stay.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Events;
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
        // The offer may have gone since the card was drawn; then the click does nothing.
        if (manager.Offer is not { } offer) return;
        var request = new BuyPersonalizedOfferRequest(offer, item);
        var product = Services.GetService<IProductManager>().GetTemplate(item.ProductId);
        // Each step runs in the callback of the one before, so nothing is paid until the player
        // has confirmed.
        ParkQuestion.Ask([new AddProductAction { ProductId = item.ProductId, Amount = item.Amount }], () => request.ShowConfirmationPopup(
            Loca.Get("trader_window_title"), Loca.Get("trader_buy_text", "name", product.Translation),
            _ =>
            {
                // When the request isn't carried out, the list stays as it is and no hint is
                // shown.
                if (!Services.GetService<IPaymentManager>().ExecuteRequest(request)) return;
                Refresh();
                TellWhereItWaits(product);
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
        ListenTo<EventsChangedMessage>(_ => Refresh());
        Refresh();
        StartTimer(1);
    }

    /// <summary>It goes with the trader.</summary>
    protected override void OnTimerTick()
    {
        // IsOpen also turns false with the last sale, so a sold-out window closes at the next
        // tick. With no offer at all the window stays open.
        if (manager.Offer is { IsOpen: true } offer)
            TimeLeft.Content = Loca.Get("special_offer_time", "time", DateUtils.timeSpanString(offer.EndDate.GetRemainingSeconds()));
        else if (manager.Offer is not null) OnCloseClicked();
    }

    /// <summary>Here he would look for it in vain.</summary>
    private void TellWhereItWaits(IProductTemplate product)
    {
        // No hint is needed if the product fits the current park, and none can be given if
        // FirstOwned finds no park for it.
        if (product.ParkTypes.Contains(BaseParkManager.CurrentParkType) || ParkTypeOption.FirstOwned(product.ParkTypes) is not { } park) return;
        ShowPopup(
            Loca.Get("trader_waits_text", "name", product.Translation, "park", park.Text), Loca.Get("switch_zaz_pop_up_title"),
            park.ParkType.GetParkIcon());
    }

    private void Refresh()
    {
        Items.Show(
            [.. manager.Offer?.Items.Where(static item => !item.Bought) ?? []],
            static (PersonalizedOfferItemView card, VOPersonalizedOfferItem item) => card.Show(item));
        // Comes after a purchase too: once the last item is sold, this sends the trader away.
        manager.Refresh();
    }
}
