namespace Halvorn.Fennic.Server.Features.Videos;

/// <summary>The videos that a player has watched lately.</summary>
[Document("WatchedVideos")]
internal sealed class WatchedVideos
{
    /// <summary>When those for a feature's bonus were watched.</summary>
    public List<DateTimeOffset> Times { get; set; } = [];

    /// <summary>When those for a point were.</summary>
    public List<DateTimeOffset> DailyTimes { get; set; } = [];

    public int Points { get; set; }

    /// <summary>The timestamps with which the game has reported the last ones, of both kinds.</summary>
    public List<long> Claims { get; set; } = [];
}
