namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>Knows the places of all guilds, as far as somebody has looked at them.</summary>
public interface IGuildRankingManager : IGuildSubManager
{
    IReadOnlyList<VOGuildRank> GlobalRanking { get; }

    void GetGlobalRankingPage(int startRank, int numEntries);

    void GetGlobalRankingPageForUsersGuild(int numEntries);
}
