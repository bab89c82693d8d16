/*
 * Carries the template of the reached level to its popup, which is shown as an overlay.
 */
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>The level of the premium account that a popup celebrates.</summary>
public sealed class PremiumAccountLevelUpNotificationData : BaseNotificationData
{
    public required VOLevelTemplate NewLevel { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    /// <summary>
    /// Popups for different levels stay distinct, so one command can show several of them.
    /// </summary>
    public override bool Equals(INotificationData other) =>
        other is PremiumAccountLevelUpNotificationData same && same.NewLevel == NewLevel;
}
