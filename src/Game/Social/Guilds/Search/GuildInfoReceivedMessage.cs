using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>The server has told of a guild. Several may have been asked for.</summary>
public sealed class GuildInfoReceivedMessage(object sender, GuildInfoResult info) : MessageBase(sender)
{
    public GuildInfoResult Info => info;
}
