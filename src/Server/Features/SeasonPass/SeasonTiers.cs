using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Which rows of rewards a player has opened in this season.</summary>
internal sealed class SeasonTiers(EventCalendar calendar) : IFeature
{
    /// <param name="level">Of the season, from which on a row can be had.</param>
    public bool MayHave(Player player, int level) => Current(player).Level >= level;

    /// <param name="tier">"premium" or "vip".</param>
    public void Open(Player player, string tier) => Current(player).Tiers.Add(tier);

    private Season Current(Player player)
    {
        var (season, start) = (player.Get<Season>(), calendar.Quarter());
        if (season.Start != start) (season.Start, season.Level, season.Tiers) = (start, 0, []);
        return season;
    }

    [Document("Season")]
    internal sealed class Season
    {
        public DateTimeOffset Start { get; set; }
        public int Level { get; set; }
        public HashSet<string> Tiers { get; set; } = [];
    }
}
