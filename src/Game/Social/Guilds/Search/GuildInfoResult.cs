using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>What everybody may know of a guild.</summary>
public sealed class GuildInfoResult
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("max_members")] public int MaxMembers { get; set; }
    [JsonProperty("current_members")] public int CurrentMembers { get; set; }
    [JsonProperty("language_code")] public string LanguageCode { get; set; } = "";
    [JsonProperty("created")] public EpochTime? CreatedTime { get; set; }
    [JsonProperty("current_level")] public int CurrentLevel { get; set; }
    [JsonProperty("participated_contests")] public int ParticipatedContests { get; set; }
    [JsonProperty("desc")] public string? Description { get; set; }
    [JsonProperty("lead_name")] public string? LeadName { get; set; }
    [JsonProperty("emblem")] public VOEmblemInfo? Emblem { get; set; }
    [JsonProperty("searching")] public bool Searching { get; set; }
}
