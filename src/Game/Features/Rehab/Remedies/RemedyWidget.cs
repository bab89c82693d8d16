using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Rehab.Remedies;

/// <summary>The base of the panels that offer a patient's remedy in two sorts, for coins and for diamonds. None is free.</summary>
public abstract class RemedyWidget : AnimalWidget
{
    public NeedDragContainer ButtonNormal = null!, ButtonPremium = null!;

    /// <summary>The key of what the advisor says until one is taken.</summary>
    protected abstract string SelectionHint { get; }

    protected override void OnShown()
    {
        base.OnShown();
        ButtonNormal.SetData(PriceOf(PriceOptionType.Normal), "x1", PriceOptionType.Normal, enclosure: null, Animal);
        ButtonPremium.SetData(PriceOf(PriceOptionType.Premium), "x2", PriceOptionType.Premium, enclosure: null, Animal);
        XpLabel.SetSingleAmount(0);
        OfferItems(ButtonNormal, SelectionHint);
    }
}
