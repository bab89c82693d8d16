/*
 * Adds to a search result what only the info popup shows; description, leader and emblem may be
 * null, and the popup handles each.
 */
using Halvorn.Fennic.Social.Guilds.Emblems;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>What everybody may know of a guild.</summary>
public sealed class GuildInfoResult : GuildSuggestionResult
{
    public int ParticipatedContests { get; set; }
    [JsonProperty("desc")] public string? Description { get; set; }
    public string? LeadName { get; set; }
    public VOEmblemInfo? Emblem { get; set; }
}
