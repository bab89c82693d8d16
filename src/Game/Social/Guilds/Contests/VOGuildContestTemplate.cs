/*
 * Plain data read from JSON; the rewards start as an empty list, while the variants are null
 * unless they are given.
 */
using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A kind of contest.</summary>
public sealed class VOGuildContestTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("rewards")] public List<GuildContestRewardInfo> RewardInfos { get; set; } = [];
    [JsonProperty("variants")] public List<GuildContestVariantInfo>? VariantInfos { get; set; }
}
