using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>When something last changed in each corner of the guild. Each feature compares it with what it has seen.</summary>
public sealed class GetGuildNewsResponse
{
    public MongoId CurrentGuildId { get; set; } = new();
    public EpochTime? LastDonationsUpdate { get; set; }
    public EpochTime? LastNotificationsUpdate { get; set; }
    public EpochTime? LastPinnedNotificationsUpdate { get; set; }
    public EpochTime? LastEmblemUpdate { get; set; }

    /// <summary>Of the contests that all guilds may enter.</summary>
    public EpochTime? LastAllContestUpdate { get; set; }

    /// <summary>Of those that this guild has entered.</summary>
    public EpochTime? LastGuildContestUpdate { get; set; }

    public EpochTime? LastInviteUpdate { get; set; }
    public EpochTime? LastMemberUpdate { get; set; }

    /// <summary>Of what waits for the player himself.</summary>
    public EpochTime? LastContestRewardsUpdate { get; set; }

    public bool HasActiveContests { get; set; }
}
