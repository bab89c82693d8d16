using System.Globalization;
using System.Text.Json;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>
/// Says which contests there are at a moment. New ones begin all at once every few days, one of each difficulty for players of each range
/// of levels, and the animals take turns. Nothing of this is stored: it follows from the time.
/// </summary>
internal sealed class ContestCalendar : IFeature
{
    /// <summary>Between the end of a round and the next one. The game announces new contests by it.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromMinutes(5);

    private readonly TimeSpan length;
    private readonly List<(string Template, IReadOnlyList<ContestVariant> Variants)> groups;
    private readonly Dictionary<string, IReadOnlyList<ContestBand>> bands;

    public ContestCalendar(Tables tables, GameConstants constants)
    {
        length = TimeSpan.FromDays(constants["guild_contest_days"]);
        var rows = tables.Read<Row>("guild").ToLookup(row => row.Kind);
        groups = [.. rows["contest"].SelectMany(row => Read<ContestVariant>(row).GroupBy(
            variant => (variant.MinLevel, variant.MaxLevel), (_, variants) => (row.Id, (IReadOnlyList<ContestVariant>)[.. variants])))];
        bands = rows["band"].ToDictionary(row => row.Id, row => Read<ContestBand>(row));
    }

    public IEnumerable<Contest> OnAt(DateTimeOffset moment) => Round(RoundAt(moment)).Where(contest => contest.IsOnAt(moment));

    /// <summary>Those that are over, the latest first.</summary>
    public IEnumerable<Contest> Before(DateTimeOffset moment, int rounds) =>
        Enumerable.Range(0, rounds + 1).SelectMany(back => Round(RoundAt(moment) - back)).Where(contest => contest.Closed <= moment);

    /// <returns>None if there never was such a contest.</returns>
    public Contest? Find(string id) =>
        long.TryParse(id[(id.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture, out var round) && round is >= 0 and < int.MaxValue
            ? Round(round).FirstOrDefault(contest => contest.Id == id) : null;

    /// <summary>What the places of a contest bring.</summary>
    public IReadOnlyList<ContestBand> BandsOf(Contest contest) => bands[contest.Template];

    private IEnumerable<Contest> Round(long number)
    {
        var start = DateTimeOffset.UnixEpoch + number * length;
        return groups.Select(group =>
        {
            var variant = group.Variants[(int)(number % group.Variants.Count)];
            return new Contest(
                $"{group.Template}_{variant.MinLevel}_{number}", number, group.Template, variant, start, start + length - Pause);
        });
    }

    private long RoundAt(DateTimeOffset moment) => (moment - DateTimeOffset.UnixEpoch).Ticks / length.Ticks;

    private static IReadOnlyList<T> Read<T>(Row row) => [.. Entry.ParseAll(row.Data).Select(entry => entry.Values.Deserialize<T>(Wire.Options)!)];

    private sealed record Row(string Kind, string Id, string Data);
}
