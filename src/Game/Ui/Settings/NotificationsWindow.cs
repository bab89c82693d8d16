namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Chooses what the player is told about while the game is closed.</summary>
public sealed class NotificationsWindow : BaseSettingsWindow;
