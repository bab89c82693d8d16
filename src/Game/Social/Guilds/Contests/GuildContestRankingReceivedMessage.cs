using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A page of a contest's ranking is there.</summary>
public sealed class GuildContestRankingReceivedMessage(
    object sender, string contestId, List<VOGuildScore> scoreList, EpochTime? validUntil) : MessageBase(sender)
{
    public string ContestId => contestId;
    public List<VOGuildScore> ScoreList => scoreList;

    /// <summary>So long nobody need ask again.</summary>
    public EpochTime? ValidUntil => validUntil;
}
