using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>What the player has written doesn't stand on the board.</summary>
public sealed class GuildSendUserNotificationFailedMessage(object sender) : MessageBase(sender);
