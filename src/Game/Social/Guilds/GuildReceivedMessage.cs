using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>The server has told of the player's guild, or that he has none.</summary>
public sealed class GuildReceivedMessage(object sender) : MessageBase(sender);
