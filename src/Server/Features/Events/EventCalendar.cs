using System.Globalization;
using Halvorn.Fennic.Rules.Events;

namespace Halvorn.Fennic.Server.Features.Events;

/// <summary>When the things come that return: each year on a day, each week, with each quarter. Days begin at midnight.</summary>
internal sealed class EventCalendar(ServerOptions options) : IFeature
{
    private DateTime Today => options.Time.GetLocalNow().Date;

    /// <param name="day">As the tables write it: "12-24".</param>
    /// <param name="lasting">The days that it lasts. What is still running is the present one, else the next counts.</param>
    /// <param name="at">The moment from which it is seen, if not now.</param>
    public DateTimeOffset Yearly(string day, int lasting, DateTimeOffset? at = null)
    {
        var today = at is { } moment ? TimeZoneInfo.ConvertTime(moment, options.Time.LocalTimeZone).Date : Today;
        var start = DateTime.ParseExact($"{today.Year - 1}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture);
        while (start.AddDays(lasting) <= today) start = start.AddYears(1);
        return At(start);
    }

    /// <summary>The dates of an event that returns each year.</summary>
    /// <inheritdoc cref="Yearly"/>
    public EventDates DatesOf(EventRow row, DateTimeOffset? at = null)
    {
        var start = Yearly(row.Start, row.Lasting, at);
        return new(
            start.ToUnixTimeSeconds(), At(start.Date.AddDays(row.Days)).ToUnixTimeSeconds(),
            At(start.Date.AddDays(row.Lasting)).ToUnixTimeSeconds());
    }

    public DateTimeOffset Weekly(DayOfWeek day, int lasting)
    {
        var start = Today.AddDays(-7 - (Today.DayOfWeek - day + 7) % 7);
        while (start.AddDays(lasting) <= Today) start = start.AddDays(7);
        return At(start);
    }

    /// <summary>
    /// The beginnings of this week and of those that follow, for what the client is told only once: a server may run for a while.
    /// </summary>
    /// <param name="first">The day with which the weeks begin.</param>
    public IEnumerable<DateTimeOffset> Weeks(DayOfWeek first)
    {
        const int Told = 8;
        var start = Weekly(first, 7).Date;
        return Enumerable.Range(0, Told).Select(week => At(start.AddDays(7 * week)));
    }

    /// <summary>When the last such day began, seen from a moment.</summary>
    public DateTimeOffset Latest(DayOfWeek day, DateTimeOffset moment)
    {
        var date = TimeZoneInfo.ConvertTime(moment, options.Time.LocalTimeZone).Date;
        return At(date.AddDays(-((date.DayOfWeek - day + 7) % 7)));
    }

    /// <summary>Of things that take turns week by week, the one whose turn begins on this day.</summary>
    public static T InTurn<T>(IReadOnlyList<T> all, DateTimeOffset start) =>
        all[start.Date.Subtract(DateTime.UnixEpoch).Days / 7 % all.Count];

    /// <summary>The id of such a turn, the same on machines that count the years otherwise.</summary>
    public static string IdOf(string thing, DateTimeOffset start) => string.Create(CultureInfo.InvariantCulture, $"{thing}_{start:yyyyMMdd}");

    /// <summary>The beginning of the quarter of the year that lies so many quarters ahead.</summary>
    public DateTimeOffset Quarter(int ahead = 0) => At(new DateTime(Today.Year, (Today.Month - 1) / 3 * 3 + 1, 1).AddMonths(3 * ahead));

    /// <summary>The beginning of the month that lies so many months ahead.</summary>
    public DateTimeOffset Month(int ahead = 0) => At(new DateTime(Today.Year, Today.Month, 1).AddMonths(ahead));

    public DateTimeOffset At(DateTime day) => new(day, options.Time.LocalTimeZone.GetUtcOffset(day));
}
