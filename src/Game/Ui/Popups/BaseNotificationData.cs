/*
 * Holds a popup's texts and close callback, with defaults for its priority, flags and window mode
 * that subclasses may override.
 */
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The data of an ordinary popup.</summary>
public class BaseNotificationData : INotificationData
{
    public string? Title { get; set; }
    public string? Content { get; set; }

    /// <summary>Called when the player closes the popup, by whichever button.</summary>
    public NotificationDelegate? OnClose { get; set; }

    public virtual PopupPriority Priority => PopupPriority.PRIORITY_NORMAL;
    /// <summary>
    /// Additional flags are joined to the fixed one, so setting them can't remove it.
    /// </summary>
    public virtual PopupFlag DefaultPopupsFlags => PopupFlag.NotDefaultInputMode | AdditionalFlags;
    public virtual PopupFlag AdditionalFlags { get; set; }
    public virtual WindowMode WindowMode => WindowMode.None;
    public virtual bool MayUseCloseButton { get; set; } = true;

    /// <summary>
    /// Types must match exactly: a subclass with the same title, text and priority still differs.
    /// </summary>
    public virtual bool Equals(INotificationData other) =>
        other.GetType() == GetType() && (other.Title, other.Content, other.Priority) == (Title, Content, Priority);

    public virtual bool TakesPlaceOf(INotificationData other) => false;
}
