using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>A guild's place among all.</summary>
public sealed class VOGuildRank
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("language_code")] public string LanguageCode { get; set; } = "";
    [JsonProperty("current_level")] public int CurrentLevel { get; set; }

    /// <summary>1 is the best.</summary>
    [JsonProperty("rank")] public int Rank { get; set; }
}
