using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>A guild's place among all.</summary>
public sealed class VOGuildRank
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public string Name { get; set; } = "";
    public string LanguageCode { get; set; } = "";
    public int CurrentLevel { get; set; }

    /// <summary>1 is the best.</summary>
    public int Rank { get; set; }
}
