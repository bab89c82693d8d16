/*
 * Fills the popup for a level just reached: the bonuses it adds, its rewards, and a disclaimer if
 * the bonuses don't work yet. The level comes with the data, while tier and account are read from
 * the premium account manager as the popup is filled.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Celebrates a new level of the premium account, with what it brings.</summary>
public sealed class PremiumAccountLevelUpNotification : AbstractNotification<PremiumAccountLevelUpNotificationData>
{
    public Text BubbleText = null!;
    public ListConfig BonusList = null!, RewardList = null!;

    /// <summary>The bonuses wait until the account runs, or for a better tier.</summary>
    public Text Disclaimer = null!;

    protected override void ProcessData(PremiumAccountLevelUpNotificationData data)
    {
        var (manager, level) = (Services.GetService<IPremiumAccountManager>(), data.NewLevel.Level);
        // Only what this level adds, so the list may be empty and is then hidden.
        var bonuses = manager.GetBonusManager().GetBonusesForLevelOnly(level);
        BubbleText.Content = Loca.Get("popup_pma_levelup_bubble_text", "level", $"{level}");
        BonusList.Show(bonuses, static (PremiumAccountBonusViewModel row, IPremiumAccountBonus bonus) => row.Bonus = bonus);
        BonusList.Object.ActiveSelf = bonuses.Count > 0;
        RewardList.ShowRewards(data.NewLevel.Actions);
        // A tier that is too low takes precedence over an account that has run out, as a longer
        // time alone wouldn't bring these bonuses.
        var beyond = manager.GetLevelManager().IsBeyondTier(level);
        // The name is that of the tier to which the level belongs, not the player's own; it is
        // empty if there is none.
        Disclaimer.Content = Loca.Get(
            beyond ? "window_pma_level_buy_level_not_enough_text" : "popup_pma_levelup_disclaimer",
            "tier", manager.GetLevelManager().GetTierTemplateByLevel(level)?.Name ?? "");
        // Without bonuses nothing is held back, so there is nothing to disclaim.
        Disclaimer.Object.ActiveSelf = bonuses.Count > 0 && (beyond || !manager.IsAccountEnabled);
    }
}
