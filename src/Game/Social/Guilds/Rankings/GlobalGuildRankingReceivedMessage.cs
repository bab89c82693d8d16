using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>What was asked of the ranking is in <see cref="IGuildRankingManager.GlobalRanking"/>.</summary>
public sealed class GlobalGuildRankingReceivedMessage(object sender, bool cachedData) : MessageBase(sender)
{
    /// <summary>It was there before.</summary>
    public bool CachedData => cachedData;
}
