using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>The server has told what the player has not seen yet.</summary>
public sealed class NotificationsReceivedMessage(object sender, IReadOnlyList<VOBackendNotification> notifications) : MessageBase(sender)
{
    public IReadOnlyList<VOBackendNotification> Notifications => notifications;
}
