using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.ShellGame;

/// <summary>A new game begins each Friday, in turn, and lasts until the next one.</summary>
internal sealed class ShellGames(Tables tables, EventCalendar calendar) : IFeature
{
    private const DayOfWeek First = DayOfWeek.Friday;

    private readonly IReadOnlyList<IGrouping<string, Row>> games =
        [.. tables.Read<Row>("minigames").Where(row => row.Kind == "shell").GroupBy(row => row.Id)];

    /// <summary>That of this week, and those to come.</summary>
    [Templates("shellGame")]
    public IEnumerable<ShellGame> GetShellGameConfig() => calendar.Weeks(First).Select(BeginningAt);

    public ShellGame At(DateTimeOffset moment) => BeginningAt(calendar.Latest(First, moment));

    private ShellGame BeginningAt(DateTimeOffset start)
    {
        var game = EventCalendar.InTurn(games, start);
        // A week in which the clocks change is an hour shorter or longer.
        var cycle = (calendar.At(start.Date.AddDays(7)) - start) / 4;
        return new(EventCalendar.IdOf(game.Key, start), start, (int)cycle.TotalSeconds,
            [.. game.Select(row => new Shell(row.Shell, row.Reward!, row.Offer!, row.Price, row.PriceDiscount))]);
    }

    private sealed record Row(string Kind, string Id, int Shell, Entry? Reward, Entry? Offer, uint Price, uint PriceDiscount);
}
