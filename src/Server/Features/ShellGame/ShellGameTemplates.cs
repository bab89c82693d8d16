/*
 * Builds the template of a shell game from the "shell" rows of the minigames table, one game for
 * each id, chosen by the start date that the calendar gives.
 */
using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.ShellGame;

/// <summary>Three shells, one to open each day. A new game begins each Friday, in turn.</summary>
internal sealed class ShellGameTemplates(Tables tables, EventCalendar calendar) : IFeature
{
    private const int Cycles = 4;

    [Templates("shellGame")]
    public IEnumerable<object> GetShellGameConfig()
    {
        // Groups keep the order in which their ids first appear in the table, and the rotation
        // below follows it.
        var games = tables.Read<Row>("minigames").Where(row => row.Kind == "shell").GroupBy(row => row.Id).ToList();
        var start = calendar.Weekly(DayOfWeek.Friday, Cycles);
        // Whole weeks since the epoch choose the game. With 3 games, day 8 gives 8 / 7 = 1, day 15
        // gives 2 and day 22 gives 3 % 3 = 0. Without shell rows the division by zero throws.
        var game = games[start.Date.Subtract(DateTime.UnixEpoch).Days / 7 % games.Count];
        yield return new
        {
            _id = $"{game.Key}_{start:yyyyMMdd}",
            StartDate = start,
            Shells = game.Select(shell => new { ShellId = shell.Shell, shell.Reward, shell.Offer, shell.Price, shell.PriceDiscount }),
            OpenCycleDuration = (int)TimeSpan.FromDays(1).TotalSeconds,
        };
    }

    private sealed record Row(string Kind, string Id, int Shell, Entry? Reward, Entry? Offer, int Price, int PriceDiscount);
}
