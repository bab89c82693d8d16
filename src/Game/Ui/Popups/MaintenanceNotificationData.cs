using Halvorn.Fennic.App.Errors;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>What the player reads while the server is in maintenance.</summary>
public sealed class MaintenanceNotificationData : ErrorNotificationData;
