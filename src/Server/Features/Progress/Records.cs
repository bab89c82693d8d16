using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Server.Features.Progress;

/// <summary>Shows a player what he has done, and how that compares to all others.</summary>
internal sealed class Records : IFeature
{
    /// <summary>These have a row even before he has done any of it. The game counts his friends itself.</summary>
    private static readonly string[] Listed =
        [.. RankingKeys.General, .. RankingKeys.Friends.Except(["friend_count"]), .. RankingKeys.Guild, .. RankingKeys.Animals];

    private const int LongestPage = 100;

    [Call("user")]
    public IEnumerable<Journal.Entry> GetSystemlog(Player player, long timestamp, int count) =>
        player.Get<Journal>().Before(DateTimeOffset.FromUnixTimeSeconds(timestamp), Math.Clamp(count, 1, LongestPage));

    /// <summary>For each counter the share of the other players who have done less.</summary>
    [Call("user")]
    public IEnumerable<object> GetRankingStatistics(Player player)
    {
        var own = player.Get<Statistics>();
        var others = player.Documents.All<Statistics>().Select(entry => entry.Document).Where(statistics => statistics != own).ToList();
        return Listed.Union(own.Counters.Keys).Select(key => new
        {
            StatisticKey = key,
            UserValue = (int)own[key],
            Percent = 100 * others.Count(other => other[key] < own[key]) / Math.Max(1, others.Count),
        });
    }
}
