/*
 * Carries a task and the index of the finished level to the popup. Two of these are equal if both
 * task and level are, whatever their titles.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>A level that the player has just finished.</summary>
public class AchievementUnlockedNotificationData : BaseNotificationData
{
    /// <summary>
    /// The title is worked out here for the given level, so it doesn't change when the task moves
    /// on.
    /// </summary>
    public AchievementUnlockedNotificationData(AchievementTask achievement, int level) =>
        (Achievement, Level, Title) = (achievement, level, achievement.GetTitleForAchievmentLevel(level));

    public AchievementTask Achievement { get; }
    public int Level { get; }
    /// <summary>
    /// Adds no flags of its own to those it has been given.
    /// </summary>
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    /// <summary>Two levels may have one title.</summary>
    public override bool Equals(INotificationData other) =>
        other is AchievementUnlockedNotificationData that && (that.Achievement, that.Level) == (Achievement, Level);
}
