/*
 * Stands for the running special offer in the HUD and opens its popup on a click. Init draws the
 * bundle that is active at that moment, and SpecialOfferChangedMessage brings later ones. Whether
 * it shows and how long it counts down are asked of the manager, not kept here.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Leads to what is on special offer.</summary>
public sealed class SpecialOfferButton : EyeCatcher
{
    private const string UsualSign = "sale";

    public Image Picture = null!;

    private SpecialOffersManager Offers => (SpecialOffersManager)Services.GetService<ISpecialOffersManager>();

    protected override bool MayShow => Offers.IsOpen;
    protected override long? SecondsLeft => Offers.ActivePeriod?.EndDate?.GetRemainingSeconds();

    public override void OnClick() => Offers.Show();

    protected override void Init()
    {
        base.Init();
        ListenTo<SpecialOfferChangedMessage>(message => ShowPicture(message.Bundle));
        ShowPicture(Offers.GetActiveBundle());
    }

    /// <summary>Without a picture, the usual sign stands there.</summary>
    private void ShowPicture(SpecialOfferBundle? offer)
    {
        (Picture.Sprite, Button.Icon) = (null, UsualSign);
        if (offer is null) return;
        SpecialOfferPicture.LoadTranslated(offer, picture =>
        {
            // The picture comes later, when another bundle may be active; one for a former bundle
            // is dropped.
            if (Offers.GetActiveBundle() == offer) (Picture.Sprite, Button.Icon) = (picture, "");
        });
    }
}
