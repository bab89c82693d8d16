using Halvorn.Fennic.Social.Guilds.Emblems;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>What everybody may know of a guild.</summary>
public sealed class GuildInfoResult : GuildSuggestionResult
{
    [JsonProperty("participated_contests")] public int ParticipatedContests { get; set; }
    [JsonProperty("desc")] public string? Description { get; set; }
    [JsonProperty("lead_name")] public string? LeadName { get; set; }
    [JsonProperty("emblem")] public VOEmblemInfo? Emblem { get; set; }
}
