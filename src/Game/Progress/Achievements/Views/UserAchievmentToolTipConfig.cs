/*
 * Pairs a level with the trigger that asked for the tooltip, and names the prefab to show it in.
 */
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>A tooltip about a level of an achievement.</summary>
public class UserAchievmentToolTipConfig(AchievementLevelInfo level, BaseToolTipTrigger? trigger) : IToolTipConfig
{
    public AchievementLevelInfo AchievementLevelInfo => level;
    public BaseToolTipTrigger? Trigger => trigger;
    /// <summary>
    /// Virtual, so a subclass can show the same data in another prefab.
    /// </summary>
    public virtual string PrefabName => "UserAchievmentToolTip";
}
