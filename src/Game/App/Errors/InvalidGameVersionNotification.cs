using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Errors;

/// <summary>The popup for a game that is too old for its server.</summary>
public sealed class InvalidGameVersionNotification : AbstractNotification<ErrorNotificationData>;
