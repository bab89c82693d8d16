using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Runs the contests between guilds.</summary>
public interface IGuildContestManager : IGuildSubManager
{
    /// <summary>A <see cref="GuildContestReceivedMessage"/> follows.</summary>
    /// <param name="force">Asks the server in any case.</param>
    void RefreshCurrentContest(bool force);

    void ShowWindow();

    /// <summary>The guild takes part.</summary>
    void ParticipateInContest(string contestId);

    /// <summary>A <see cref="GuildContestForParticipationReceivedMessage"/> follows.</summary>
    void RefreshAllActiveContests();

    void ShowOverviewWindow();

    /// <summary>A <see cref="GuildContestRankingReceivedMessage"/> follows, with the page that the player's guild is on.</summary>
    void FetchRankingPageForUserGuild(string contestId, int numOfEntriesToFetch);

    /// <inheritdoc cref="FetchRankingPageForUserGuild"/>
    void GetGlobalRankingForContest(string contestId, int startRank, int numOfEntriesToFetch);

    /// <summary>A <see cref="GuildPastContestsReceivedMessage"/> follows.</summary>
    void GetPastContests();

    IReadOnlyList<VOGuildContestTemplate> GetTemplates();

    EpochTime? LastRewardsUpdate { get; }

    /// <summary>When the scores of the own guild last changed.</summary>
    EpochTime? LastCurrentContestUpdate { get; }

    IReadOnlyList<IGuildContest>? ActiveGuildContests { get; }

    bool HasActiveContests { get; }
}
