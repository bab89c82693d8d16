using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Timing;

/// <summary>Knows on which day something happened, and notices when a player sees a new one.</summary>
internal sealed class Days(ServerOptions options) : IFeature
{
    [Refresh]
    public bool? DayChanged(Player player)
    {
        var today = DayOf(player.Now);
        var last = player.Get<LastDay>();
        // A clock that was ahead must not hold back the days to come.
        if (last.Date > today) last.Date = today;
        if (last.Date == today) return null;
        last.Date = today;
        player.Get<PlayerStatistics>().Raise(Tallies.DayPlayed());
        return true;
    }

    /// <summary>
    /// When something happened by the day that the player's game shows: it hears of a new one a little after midnight.
    /// </summary>
    public DateTimeOffset SeenBy(Player player)
    {
        var seen = player.Read<LastDay>().Date;
        return seen == default || seen >= DayOf(player.Now) ? player.Now : new(seen, options.Time.LocalTimeZone.GetUtcOffset(seen));
    }

    /// <summary>The last day on which he has played.</summary>
    public DateTime LastOf(Player player) => player.Read<LastDay>().Date;

    public DateTime DayOf(DateTimeOffset time) => TimeZoneInfo.ConvertTime(time, options.Time.LocalTimeZone).Date;

    [Document("LastDay")]
    private sealed class LastDay
    {
        public DateTime Date { get; set; }
    }
}
