namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The popup that stays as long as the server is in maintenance.</summary>
public sealed class MaintenanceNotification : AbstractNotification<MaintenanceNotificationData>;
