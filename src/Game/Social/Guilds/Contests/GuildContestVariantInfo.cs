using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What is given and won in a contest of players of these levels.</summary>
public sealed class GuildContestVariantInfo
{
    public string ProductId { get; set; } = "";
    [JsonProperty("min_level")] public int MinRank { get; set; }
    [JsonProperty("max_level")] public int MaxRank { get; set; }
    public string Reward { get; set; } = "";
}
