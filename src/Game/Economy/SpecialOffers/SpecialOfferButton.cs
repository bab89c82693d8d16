using Halvorn.Fennic.Ui.Hud;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Leads to what is on special offer.</summary>
public sealed class SpecialOfferButton : EyeCatcher
{
    private SpecialOffersManager Offers => (SpecialOffersManager)Services.GetService<ISpecialOffersManager>();

    protected override bool MayShow => Offers.IsOpen;
    protected override long? SecondsLeft => Offers.ActivePeriod?.EndDate?.GetRemainingSeconds();

    public override void OnClick() => Offers.Show();
}
