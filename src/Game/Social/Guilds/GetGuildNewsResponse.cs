using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>When something last changed in each corner of the guild. Each feature compares it with what it has seen.</summary>
public sealed class GetGuildNewsResponse
{
    [JsonProperty("current_guild_id")] public MongoId CurrentGuildId { get; set; } = new();
    [JsonProperty("last_donations_update")] public EpochTime? LastDonationsUpdate { get; set; }
    [JsonProperty("last_notifications_update")] public EpochTime? LastNotificationsUpdate { get; set; }
    [JsonProperty("last_pinned_notifications_update")] public EpochTime? LastPinnedNotificationsUpdate { get; set; }
    [JsonProperty("last_emblem_update")] public EpochTime? LastEmblemUpdate { get; set; }

    /// <summary>Of the contests that all guilds may enter.</summary>
    [JsonProperty("last_all_contest_update")] public EpochTime? LastAllContestUpdate { get; set; }

    /// <summary>Of those that this guild has entered.</summary>
    [JsonProperty("last_guild_contest_update")] public EpochTime? LastGuildContestUpdate { get; set; }

    [JsonProperty("last_invite_update")] public EpochTime? LastInviteUpdate { get; set; }
    [JsonProperty("last_member_update")] public EpochTime? LastMemberUpdate { get; set; }

    /// <summary>Of what waits for the player himself.</summary>
    [JsonProperty("last_contest_rewards_update")] public EpochTime? LastContestRewardsUpdate { get; set; }

    [JsonProperty("has_active_contests")] public bool HasActiveContests { get; set; }
}
