using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Timing;

/// <summary>Reckons with dates as the server counts them.</summary>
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

    private static TimeSpan SinceEpoch(DateTime date) => date.ToUniversalTime() - DateTime.UnixEpoch;
}
