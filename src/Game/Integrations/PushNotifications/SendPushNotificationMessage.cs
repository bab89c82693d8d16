using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>The player is about to leave: whoever has something to remind him of plans it now.</summary>
public sealed class SendPushNotificationMessage(object sender) : MessageBase(sender);
