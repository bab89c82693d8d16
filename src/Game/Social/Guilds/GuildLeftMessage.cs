using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>The player is no longer in the guild, by his own will or not.</summary>
public sealed class GuildLeftMessage(object sender) : MessageBase(sender);
