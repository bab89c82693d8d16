using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.RewardCalendar;

/// <summary>A present for each day of the month, and one for each day in a row.</summary>
internal sealed class CalendarRewards(Tables tables, EventCalendar calendar) : IFeature
{
    private readonly ILookup<string, Row> days = tables.Read<Row>("calendar").ToLookup(row => row.Set);

    /// <summary>This month and the next, since players stay up late.</summary>
    [Templates("user")]
    public object GetCalendarRewardTemplates() => new
    {
        Months = Enumerable.Range(0, 2).Select(calendar.Month).Select(month => new
        {
            _id = $"month_{month:yyyy_MM}",
            StartDate = month,
            EndDate = calendar.At(month.Date.AddMonths(1)),
            Rewards = days["month"].Select(day => day.Rewards[0]),
        }),
    };

    [Templates("user")]
    public object GetLoginRewardTemplates() =>
        new { Rewards = days["login"].Select(day => new { _id = $"login_{day.Day}", day.Day, Actions = day.Rewards }) };

    private sealed record Row(string Set, int Day, IReadOnlyList<Entry> Rewards);
}
