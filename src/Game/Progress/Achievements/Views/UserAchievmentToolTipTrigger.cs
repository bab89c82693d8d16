/*
 * Looks for a level provider through its object and opens a tooltip for the level found there.
 */
using System.Numerics;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>Tells what the level brings that its object stands for.</summary>
public class UserAchievmentToolTipTrigger : BaseToolTipTrigger
{
    /// <summary>
    /// CreateToolTip relies on this check, as it takes the level to be there.
    /// </summary>
    protected override bool MayTrigger => Level is not null;

    /// <summary>
    /// Looked up on each read, because a provider's level can change or become null.
    /// </summary>
    private AchievementLevelInfo? Level => Object.Find<IAchievementLevelProvider>()?.AchievementLevelInfo;

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(new UserAchievmentToolTipConfig(Level!, this), position);
}
