using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Statistics;

/// <summary>Shows a player what he has done, and how that compares to all others.</summary>
internal sealed class Records(ParkTemplates parks) : IFeature
{
    /// <summary>These have a row even before he has done any of it. The game counts his friends itself.</summary>
    private static readonly string[] Listed =
        [.. RankingKeys.General, .. RankingKeys.Friends.Except(["friend_count"]), .. RankingKeys.Guild, .. RankingKeys.Animals];

    [UserRecord] public Dictionary<string, double> Statistics(Player player) => player.Get<PlayerStatistics>().Counters;

    /// <summary>For each counter the share of the other players who have done less.</summary>
    [Call("user")]
    public IEnumerable<object> GetRankingStatistics(Player player)
    {
        var own = player.Get<PlayerStatistics>();
        var others = player.Documents.All<PlayerStatistics>().Select(entry => entry.Document).Where(statistics => statistics != own).ToList();
        return
            from row in Listed.Union(own.Counters.Keys).Union(RankedCounts.SpeciesFed(own.Counters.Keys))
            let count = CountOf(own, row)
            let behind = others.Count(other => CountOf(other, row) < count)
            select new { StatisticKey = row, UserValue = count, Percent = 100 * behind / Math.Max(1, others.Count) };
    }

    private int CountOf(PlayerStatistics statistics, string row) => RankedCounts.Of(row, statistics.Counters, parks.Ids);
}
