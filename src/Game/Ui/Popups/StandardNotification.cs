namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The popup with icon, title, text and buttons that most features use.</summary>
public sealed class StandardNotification;
