using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A page of a contest's ranking.</summary>
public sealed class GuildScoreResponse
{
    public string ContestId { get; set; } = "";

    /// <summary>So long nobody need ask again.</summary>
    public EpochTime? ValidUntil { get; set; }

    public List<VOGuildScore> Rankings { get; set; } = [];
}
