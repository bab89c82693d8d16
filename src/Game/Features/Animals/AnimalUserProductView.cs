/*
 * Sets the marks on the card of a stored animal from its product info; a product that is missing
 * or no animal counts as none.
 */
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Items.Cards;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>The marks that tell a stored animal from others of its kind.</summary>
public class AnimalUserProductView : BaseUserProductView
{
    public SceneObject BabyIcon = null!, XpBoostIcon = null!, HealthIcon = null!;
    public LevelBadge LevelBadge = null!;

    public override void Refresh() => RefreshData(Product?.Info as AnimalUserProductInfo);

    /// <param name="info">None hides all marks.</param>
    public void RefreshData(AnimalUserProductInfo? info)
    {
        BabyIcon.ActiveSelf = info is { IsBaby: true };
        XpBoostIcon.ActiveSelf = info is { IsBoosted: true };
        // A rehab animal shows exactly one of the two marks: health inside the rehab park, the
        // boost outside it.
        HealthIcon.ActiveSelf = info is { IsRehab: true, IsBoosted: false };
        if (info is null) LevelBadge.Object.ActiveSelf = false;
        else ShowLevel(info.Level, info.IsShiny);
    }

    public void ShowLevel(int level, bool shiny)
    {
        // An earlier refresh without info may have hidden the badge.
        LevelBadge.Object.ActiveSelf = true;
        (LevelBadge.Level, LevelBadge.IsShiny) = (Math.Max(1, level), shiny);
    }
}
