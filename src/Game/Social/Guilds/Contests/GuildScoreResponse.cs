using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A page of a contest's ranking.</summary>
public sealed class GuildScoreResponse
{
    [JsonProperty("contest_id")] public string ContestId { get; set; } = "";

    /// <summary>So long nobody need ask again.</summary>
    [JsonProperty("valid_until")] public EpochTime? ValidUntil { get; set; }

    [JsonProperty("rankings")] public List<VOGuildScore> Rankings { get; set; } = [];
}
