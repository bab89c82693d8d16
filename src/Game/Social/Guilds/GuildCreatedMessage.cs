using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>The player has founded a guild.</summary>
public sealed class GuildCreatedMessage(object sender) : MessageBase(sender);
