using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>The board can't be read.</summary>
public sealed class FetchGuildNotificationsFailedMessage(object sender) : MessageBase(sender);
