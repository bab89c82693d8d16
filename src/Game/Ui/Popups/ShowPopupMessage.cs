using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup is to be shown as soon as it is its turn.</summary>
/// <param name="sender">Who wants it.</param>
/// <param name="popupType">The class that shows it.</param>
/// <param name="buttons">The answers, the one that leads on first.</param>
/// <param name="data">What it says.</param>
public class ShowPopupMessage(object sender, Type popupType, IReadOnlyList<NotificationButton>? buttons, INotificationData data)
    : MessageBase(sender)
{
    public ShowPopupMessage(object sender, NotificationConfig config) : this(sender, config.Type, config.Buttons, config.Data) { }

    public Type PopupType => popupType;
    public IReadOnlyList<NotificationButton> Buttons { get; } = buttons ?? [];
    public INotificationData Data => data;

    /// <summary>It lies over all others.</summary>
    public bool IsUrgent => data.DefaultPopupsFlags.HasFlag(PopupFlag.AlwaysShow) || data.Priority >= PopupPriority.PRIORITY_ERROR;

    /// <summary>The player hasn't asked for it, so it waits for a free moment.</summary>
    public bool ComesByItself => !data.DefaultPopupsFlags.HasFlag(PopupFlag.NotDefaultInputMode) && !IsUrgent;
}
