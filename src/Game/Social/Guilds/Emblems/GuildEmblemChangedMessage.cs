using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>The guild has another emblem or none, or a look has shown that it is the same.</summary>
public sealed class GuildEmblemChangedMessage(object sender) : MessageBase(sender);
