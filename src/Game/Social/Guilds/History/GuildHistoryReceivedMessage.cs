using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>A page of the guild's history is there.</summary>
public sealed class GuildHistoryReceivedMessage(object sender, int count) : MessageBase(sender)
{
    /// <summary>How many entries it has. None mean that the beginning is reached.</summary>
    public int Count => count;
}
