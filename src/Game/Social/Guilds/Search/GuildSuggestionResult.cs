using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>A guild that a search has found.</summary>
public class GuildSuggestionResult
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("max_members")] public int MaxMembers { get; set; }
    [JsonProperty("current_members")] public int CurrentMembers { get; set; }
    [JsonProperty("language_code")] public string LanguageCode { get; set; } = "";
    [JsonProperty("created")] public EpochTime? CreatedTime { get; set; }
    [JsonProperty("current_level")] public int CurrentLevel { get; set; }
    [JsonProperty("searching")] public bool Searching { get; set; }
}
