using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>One level of the premium account: how far the player is, what it brings, and to which tier it belongs.</summary>
public sealed class SingleLevelViewModel : ViewModelBehavior
{
    public ListConfig BonusList = null!;
    public ProgressBar ProgressBar = null!;
    public SceneObject Lock = null!, Checkmark = null!;

    /// <summary>It fades where the player's tier has nothing.</summary>
    public Element Content = null!;

    /// <summary>Marks the level up to which the player has all that is promised.</summary>
    public SceneObject Current = null!;

    public Image TierImage = null!;

    /// <param name="level">Which one.</param>
    /// <param name="bonuses">What it adds to those before.</param>
    /// <param name="currentXp">The player's experience.</param>
    /// <param name="nextXp">What the next level needs; 0 for the last one.</param>
    /// <param name="tierOrder">The place of the tier to which it belongs.</param>
    /// <param name="effectiveLevel">Beyond it, the player's tier has nothing.</param>
    public void SetData(
        VOLevelTemplate level, IReadOnlyList<IPremiumAccountBonus> bonuses, long currentXp, long nextXp, int tierOrder, int effectiveLevel)
    {
        var isReached = currentXp >= level.NeededXp;
        BonusList.Show(bonuses, static (PremiumAccountBonusViewModel line, IPremiumAccountBonus bonus) => line.Bonus = bonus);
        if (nextXp > 0) ProgressBar.UpdateCurrentAndMaxAmount(currentXp - level.NeededXp, nextXp - level.NeededXp);
        else ProgressBar.UpdateCurrentAndMaxAmount(isReached ? 1 : 0, 1);
        ProgressBar.CustomText = $"{level.Level}";
        (Checkmark.ActiveSelf, Lock.ActiveSelf) = (isReached, !isReached);
        TierImage.ShowKey(tierOrder);
        Content.Alpha = effectiveLevel < level.Level ? 0.75f : 1;
        Current.ActiveSelf = effectiveLevel == level.Level;
        ShowToolTip(level, level.NeededXp - currentXp);
    }

    private void ShowToolTip(VOLevelTemplate level, long missingXp)
    {
        var toolTip = ProgressBar.Object.Find<SingleLevelProgressBarTooltipProvider>()!;
        toolTip.ToolTipTitle = Loca.Get("single_level_tooltip_title", "level", $"{level.Level}");
        toolTip.ToolTipText = missingXp < 1
            ? Loca.Get("single_level_tooltip_reached_text", "level", $"{level.Level}")
            : Loca.Get("single_level_tooltip_text", "neededXp", StringUtils.FormatNumber(missingXp), "level", $"{level.Level}");
    }
}
