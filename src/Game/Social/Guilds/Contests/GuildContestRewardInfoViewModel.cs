/*
 * Fills one row of the prize list with a band of places, the guild's experience and the parts of
 * the prize. The trophies at its borders follow the band's share of the prize, while the
 * background tells whether the player's guild stands in that band.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Guilds.Contests;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows what some places of a contest bring, on gold where they bring the whole prize.</summary>
public sealed class GuildContestRewardInfoViewModel : ViewModelBehavior
{
    public SceneObject HighlightedBg = null!, NormalBg = null!;
    public Text Rank = null!, Xp = null!;
    public Image BorderLeft = null!, BorderRight = null!;
    public ActionViewModel PartAction = null!;

    /// <param name="band">None hides the row.</param>
    /// <param name="partProduct">The part of the prize.</param>
    /// <param name="highlight">The player's guild is there now.</param>
    public void SetData(GuildContestRewardInfo? band, IProductTemplate? partProduct, bool highlight)
    {
        Object.ActiveSelf = band is not null && partProduct is not null;
        if (band is null || partProduct is null) return;
        (HighlightedBg.ActiveSelf, NormalBg.ActiveSelf) = (highlight, !highlight);
        Rank.Content = PlacesOf(band);
        Xp.Content = StringUtils.FormatNumber(band.GuildXp);
        // A share of 100 gives the plain trophy, 0 the bronze one and 25, say, the silver one.
        BorderLeft.Sprite = BorderRight.Sprite = IconUtils.GetIcon(
            band.PartsPercent == 100 ? "trophy" : band.PartsPercent < 1 ? "trophy-bronze" : "trophy-silver");
        // The share is taken of the amount needed for a whole prize. A product that can't be
        // converted counts as 0, and a row without parts shows no action.
        var parts = band.PartsOf(partProduct.GetExtensionData<ConvertibleProductExtension>()?.RequiredAmount ?? 0);
        PartAction.Action = parts > 0 ? new AddProductAction { ProductId = $"{partProduct.Id}", Amount = parts } : null;
    }

    /// <summary>
    /// Places 4 to 10 give "4. - 10.", 4 with a MaxRank of 0 gives "4. +", and 3 to 3 gives "3.".
    /// The band without an end has to be tested first, as its MaxRank is below its MinRank.
    /// </summary>
    private static string PlacesOf(GuildContestRewardInfo band)
    {
        var (min, max) = (StringUtils.FormatNumber(band.MinRank), StringUtils.FormatNumber(band.MaxRank));
        return band switch
        {
            { MinRank: >= 1, MaxRank: 0 } => $"{min}. +",
            { MinRank: >= 1 } when band.MinRank < band.MaxRank => $"{min}. - {max}.",
            _ => $"{max}.",
        };
    }
}
