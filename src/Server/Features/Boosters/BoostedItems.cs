using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>Makes some cards likelier from each Saturday to Sunday night, in turn.</summary>
internal sealed class BoostedItems(Tables tables, EventCalendar calendar) : IFeature
{
    private const int Days = 2;

    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("boosted_items");

    /// <summary>That of this week, over or not, and those to come.</summary>
    public IEnumerable<Boost> Coming() => calendar.Weeks(DayOfWeek.Saturday).Select(BeginningAt);

    /// <summary>What is likelier now in a pack.</summary>
    public IReadOnlyList<string> In(string booster, DateTimeOffset now)
    {
        var boost = BeginningAt(calendar.Latest(DayOfWeek.Saturday, now));
        return boost.Booster == booster && now < boost.End ? boost.Products : [];
    }

    private Boost BeginningAt(DateTimeOffset start)
    {
        var row = EventCalendar.InTurn(rows, start);
        return new(EventCalendar.IdOf(row.Booster, start), row.Booster, row.Products, start, calendar.At(start.Date.AddDays(Days)));
    }

    private sealed record Row(string Booster, IReadOnlyList<string> Products);
}
