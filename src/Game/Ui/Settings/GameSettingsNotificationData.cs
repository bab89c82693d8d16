/*
 * Hands the popup the same settings object it was given, so the switches show its values when the
 * popup is filled.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>The settings that the <see cref="GameSettingsNotification"/> shows.</summary>
public class GameSettingsNotificationData(ISettings settings) : BaseNotificationData
{
    public ISettings Settings => settings;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
