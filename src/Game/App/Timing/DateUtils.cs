using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.App.Timing;

/// <summary>Reckons with dates as the server counts them, and tells players about them.</summary>
public static class DateUtils
{
    /// <summary>This machine's time minus the server's, measured at the login.</summary>
    public static TimeSpan ClientServerTimeDiff
    {
        get => World.Current.System<ServerClock>().Difference;
        internal set => World.Current.System<ServerClock>().Difference = value;
    }

    /// <summary>The server's time at this moment, in milliseconds since 1970.</summary>
    public static long GetTime() => (long)(World.Current.Clock.UtcNow - DateTime.UnixEpoch - ClientServerTimeDiff).TotalMilliseconds;

    public static DateTime FromUnixTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    public static long ToUnixTime(DateTime date) => (long)Math.Round(SinceEpoch(date).TotalSeconds);

    public static DateTime FromMongoDate(double milliseconds) =>
        DateTime.UnixEpoch.AddMilliseconds(Math.Round(milliseconds, MidpointRounding.AwayFromZero));

    public static long ToMongoDate(DateTime date) => (long)Math.Round(SinceEpoch(date).TotalMilliseconds);

    /// <summary>Whole seconds until then by the server's clock; less than 0 once it has passed.</summary>
    public static long GetRemainingSeconds(DateTime date) => (ToMongoDate(date) - GetTime()) / 1000;

    /// <param name="date">Compared as it stands, unless the days of <paramref name="useUtc"/> count.</param>
    /// <param name="useUtc">Days begin for everybody at once.</param>
    public static bool DateEqualsToday(DateTime date, bool useUtc)
    {
        var source = World.Current.Clock.Source;
        return useUtc ? date.ToUniversalTime().Date == source.GetUtcNow().Date : date.Date == source.GetLocalNow().Date;
    }

    public static string DateString(DateTime date) => Format(date, "date_format_string_full_date_velqen");

    /// <summary>The same on the player's own clock.</summary>
    public static string LocalDateString(EpochTime time) => DateString(OnPlayersClock(time));

    /// <summary>No line ends within it.</summary>
    public static string DateOnlyString(DateTime date) => Format(date, "date_format_string_day_only").Replace(' ', '\u00A0');

    /// <summary>The same on the player's own clock.</summary>
    public static string LocalDateOnlyString(EpochTime time) => DateOnlyString(OnPlayersClock(time));

    public static string MessageDateString(DateTime date) => Format(date, "date_format_string_message_date_velqen");

    /// <summary>The same on the player's own clock.</summary>
    public static string LocalMessageDateString(EpochTime time) => MessageDateString(OnPlayersClock(time));

    /// <summary>What the clock on the player's wall says then.</summary>
    public static DateTime OnPlayersClock(EpochTime time) =>
        TimeZoneInfo.ConvertTimeFromUtc(time.DateTime, World.Current.Clock.Source.LocalTimeZone);

    /// <summary>How long something takes. The longer it is, the less of it is told. No line ends between a number and its unit.</summary>
    /// <param name="seconds">What has begun counts as a whole one.</param>
    /// <param name="forceSec">Tells all of it.</param>
    public static string timeSpanString(float seconds, bool forceSec = false)
    {
        if (seconds == 0) return "0 s";
        var total = (long)Math.Ceiling((double)seconds);
        var (day, hour, minute, second) = (total / 86400, total / 3600 % 24, total / 60 % 60, total % 60);
        var span = total switch
        {
            < 60 => Loca.Get("time_span_seconds", "seconds", $"{second}"),
            < 3600 => Loca.Get("time_span_minutes_seconds", "minutes", $"{minute}", "seconds", $"{second:00}"),
            < 86400 when forceSec =>
                Loca.Get("time_span_hours_minutes_seconds", "hours", $"{hour}", "minutes", $"{minute:00}", "seconds", $"{second:00}"),
            < 86400 when minute == 0 => Loca.Get("time_span_hours", "hours", $"{hour}"),
            < 86400 => Loca.Get("time_span_hours_minutes", "hours", $"{hour}", "minutes", $"{minute:00}"),
            _ when forceSec => Loca.Get(
                "time_span_days_hours_minutes_seconds",
                "days", $"{day}", "hours", $"{hour}", "minutes", $"{minute}", "seconds", $"{second}"),
            _ => Loca.Get("time_span_days_hours", "days", $"{day}", "hours", $"{hour}"),
        };
        return span.Replace(' ', '\u00A0');
    }

    /// <summary>As a stopwatch shows it: hours, minutes and seconds. A second that has begun counts as a whole one.</summary>
    public static string timeString(float seconds)
    {
        var total = (long)Math.Ceiling((double)seconds);
        return $"{total / 3600:00}:{total / 60 % 60:00}:{total % 60:00}";
    }

    /// <summary>Months have their names in the language of the texts around them, whatever the machine speaks.</summary>
    private static string Format(DateTime date, string key) => date.ToString(
        Loca.Get(key), ServiceLocator.Instance?.GetService<ILocalization>() is { } texts
            ? CultureInfo.GetCultureInfo(texts.GetTextLanguage()) : World.Current.System<Machine>().Language);

    private static TimeSpan SinceEpoch(DateTime date) => date.ToUniversalTime() - DateTime.UnixEpoch;
}
