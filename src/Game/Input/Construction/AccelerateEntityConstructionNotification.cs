/*
 * Offers a video or a payment to speed up the site in its data. ProcessData fills in the texts and
 * the price and sets the buttons. Both choices go through Choose, which locks the buttons, closes
 * the popup and hands over the site.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>Lets the player choose how something is built sooner: a little with a video, or at once for a price.</summary>
public sealed class AccelerateEntityConstructionNotification : AbstractNotification<AccelerateEntityConstructionNotificationData>
{
    public Text AccelerateDescription = null!;
    public Control AccelerateButton = null!;
    public PriceDisplayConfig PremiumPriceConfig = null!;

    private Control FinishButton => PremiumPriceConfig.Object.Find<Control>()!;

    private IAdsManager? Ads => Services.GetService<IAdsManager>();

    [Operation]
    public void Accelerate()
    {
        // The site is kept in a local, because the callback runs after the popup has closed and
        // shouldn't depend on its Data.
        var site = Choose();
        Ads?.ShowVideoAd(() =>
        {
            // The site may have finished or lost its owner while the video ran; then no command is
            // sent.
            if (site is { Owner: not null, RemainingSeconds: > 0 }) new AccelerateConstructionCommand(site).Execute();
        }, null);
    }

    /// <summary>He is asked once more before he pays.</summary>
    [Operation]
    public void FinishConstruction() => Choose().BuyFinishConstruction();

    protected override void ProcessData(AccelerateEntityConstructionNotificationData data)
    {
        // Without an ads manager or an available video, the button is locked and the text says so.
        // Paying stays possible.
        var video = Ads is { BonusAdInfos.AdAvailable: true } ads && ads.CanShowVideoAd();
        // Only whole minutes are shown: 7.5 appears as 7.
        var minutes = MathF.Floor(Const.Get(BuildTimes.VideoMinutes)).ToString(CultureInfo.InvariantCulture);
        AccelerateDescription.Content = video
            ? Loca.Get("popup_accelerate_entity_accelerate_text", "timeToAccelerate", minutes)
            : Loca.Get("popup_accelerate_entity_accelerate_not_ready_text");
        (AccelerateButton.Interactable, FinishButton.Interactable) = (video, true);
        PremiumPriceConfig.Price = data.EntityConstructionModule.FinishPrice;
    }

    /// <summary>There is no second choice while it fades.</summary>
    private EntityConstructionModule Choose()
    {
        var site = Data.EntityConstructionModule;
        AccelerateButton.Interactable = FinishButton.Interactable = false;
        Close();
        return site;
    }
}
