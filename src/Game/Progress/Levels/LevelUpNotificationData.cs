using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>What the popup for a new level shows.</summary>
public sealed class LevelUpNotificationData : BaseNotificationData
{
    public required VOLevelTemplate NewLevel { get; init; }
    public string Username { get; init; } = "";

    /// <summary>The player has not reached it yet, and only wants to know what it brings.</summary>
    public bool Preview { get; init; }

    /// <summary>The experience that a preview says is still needed.</summary>
    public long MissingXP { get; init; }

    public override PopupFlag DefaultPopupsFlags => Preview ? PopupFlag.NotDefaultInputMode : PopupFlag.Default;

    /// <summary>Its rewards have come already, so it stands in line before gifts and news.</summary>
    public override PopupPriority Priority => PopupPriority.PRIORITY_PAYMENT;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
