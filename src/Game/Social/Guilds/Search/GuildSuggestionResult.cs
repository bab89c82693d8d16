/*
 * Carries what the search list and, by inheritance, the info popup read of a guild.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>A guild that a search has found.</summary>
public class GuildSuggestionResult
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public string Name { get; set; } = "";
    public int MaxMembers { get; set; }
    public int CurrentMembers { get; set; }
    /// <summary>
    /// The search window compares it exactly, case included, with the language searched for.
    /// </summary>
    public string LanguageCode { get; set; } = "";
    [JsonProperty("created")] public EpochTime? CreatedTime { get; set; }
    public int CurrentLevel { get; set; }
    /// <summary>
    /// If false, the info popup offers no application.
    /// </summary>
    public bool Searching { get; set; }
}
