namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Popups that a player can do without.</summary>
[Flags]
public enum NotificationFilter
{
    None = 0,

    /// <summary>A new kind of visitor has come.</summary>
    NewVisitor = 1,
}
