using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Shows a special offer, and sells it.</summary>
public sealed class SpecialOffersNotification : AbstractNotification<SpecialOffersNotificationData>
{
    private SpecialOffersManager offers = null!;

    /// <summary>The server has yet to answer, even if the player has closed this and come again.</summary>
    private bool underWay;

    public ListConfig Rewards = null!;
    public StagePicture Scene = null!;
    public Image Picture = null!;
    public PriceDisplayConfig Price = null!;
    public Text Discount = null!, TimeLeft = null!;

    /// <summary>The popup stays until the server has answered.</summary>
    [Operation]
    public void OnBuyClicked()
    {
        if (underWay || offers.ActivePeriod is not { } period || period.BundleId != Data.Bundle.Id) return;
        ParkQuestion.Ask(Data.Bundle.Actions, () =>
        {
            var request = new BuySpecialOfferRequest(Data.Bundle, period, OnAnswered);
            // Whoever can't pay is led to where he gets diamonds, which lies behind this.
            if (Services.GetService<IBalanceProvider>().HasSufficientBalance(Data.Bundle.Price) != PaymentFailure.None) Close();
            request.ShowConfirmationPopup(
                Loca.Get("special_offer_buy_title"), Loca.Get("special_offer_buy_text", "name", Loca.Get(Data.Bundle.Id)),
                _ => underWay = Services.GetService<IPaymentManager>().ExecuteRequest(request), "icon_sale",
                additionalFlags: PopupFlag.AlwaysShow);
        });
    }

    protected override void registerServices()
    {
        base.registerServices();
        offers = (SpecialOffersManager)Services.GetService<ISpecialOffersManager>();
    }

    protected override void Init()
    {
        base.Init();
        StartTimer(1);
        ListenTo<SpecialOfferChangedMessage>(_ => CloseIfOver());
    }

    protected override void ProcessData(SpecialOffersNotificationData data)
    {
        Frame.Title = Loca.Get(data.Bundle.Id);
        Rewards.ShowRewards(data.Bundle.Actions);
        Price.Price = data.Bundle.Price;
        Discount.Content = $"-{StringUtils.FormatPercent(data.Bundle.Discount)}";
        ShowPicture(data.Bundle);
        OnTimerTick();
    }

    protected override void OnTimerTick()
    {
        if (offers.ActivePeriod is { } period)
            TimeLeft.Content = Loca.Get("special_offer_time", "time", DateUtils.timeSpanString(period.EndDate.GetRemainingSeconds()));
    }

    /// <summary>The game has a scene for it, unless the content server has a picture.</summary>
    private void ShowPicture(SpecialOfferBundle offer)
    {
        (Picture.Sprite, Scene.Stage) = (null, Template.Exists($"stages/{offer.Id}") ? offer.Id : "");
        SpecialOfferPicture.Load(offer, picture =>
        {
            if (Data.Bundle == offer) (Picture.Sprite, Scene.Stage) = (picture, "");
        });
    }

    private void OnAnswered(bool bought)
    {
        underWay = false;
        if (bought) Close();
        else CloseIfOver();
    }

    /// <summary>Nobody can buy it any more.</summary>
    private void CloseIfOver()
    {
        if (!underWay && offers.ActivePeriod?.BundleId != Data.Bundle.Id) Close();
    }
}
