namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup that somebody may show.</summary>
/// <param name="Type">The class that shows it.</param>
/// <param name="Buttons">The answers, the one that leads on first.</param>
/// <param name="Data">What it says.</param>
public sealed record NotificationConfig(Type Type, IReadOnlyList<NotificationButton>? Buttons, INotificationData Data);
