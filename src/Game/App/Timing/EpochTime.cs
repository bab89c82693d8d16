using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Timing;

/// <summary>
/// A moment by the server's clock. All timers compare with one reading of "now", which is renewed about once a second. Whoever shares
/// a moment shares its changes.
/// </summary>
// The operators compare moments. As a key, each object stands for itself, since it can change.
#pragma warning disable CS0660, CS0661
public sealed class EpochTime : IComparable
#pragma warning restore CS0660, CS0661
{
    /// <summary>The <see cref="ServerClock.Measured"/> by which it was past, or 0.</summary>
    private int knownPast;

    public EpochTime(double milliSeconds) => DateTime = DateUtils.FromMongoDate(milliSeconds);

    public EpochTime(long epochTime) => DateTime = DateUtils.FromUnixTime(epochTime);

    private EpochTime(DateTime time) => DateTime = time;

    public DateTime DateTime { get; private set; }

    private static ServerClock Clock => World.Current.System<ServerClock>();

    private static EpochTime Now
    {
        get
        {
            if (Clock.Now is null) UpdateNow();
            return Clock.Now!;
        }
    }

    /// <summary>The last reading, as an object of its own.</summary>
    public static EpochTime NOW() => new(Now.DateTime);

    public static void UpdateNow() => Clock.Now = FromDelta(0);

    public static EpochTime FromDelta(long deltaSeconds) => new(DateUtils.GetTime() / 1000 + deltaSeconds);

    /// <summary>Whole seconds until then, never below 0.</summary>
    public long GetRemainingSeconds() => Math.Max(0, (long)(this - Now));

    /// <summary>Once true, it stays so, even if the clock is put back, until a login tells the server's time anew.</summary>
    public bool isPast()
    {
        var measured = Clock.Measured;
        if (knownPast != measured && this < Now) knownPast = measured;
        return knownPast == measured;
    }

    public long ToLong() => DateUtils.ToUnixTime(DateTime);

    public long ToLongMilliseconds() => DateUtils.ToMongoDate(DateTime);

    public void Add(TimeSpan value) => (DateTime, knownPast) = (DateTime + value, 0);

    public void Add(double seconds) => Add(TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero)));

    public void Subtract(TimeSpan value) => DateTime -= value;

    public int CompareTo(object? obj) => obj is EpochTime other ? DateTime.CompareTo(other.DateTime) : 0;

    /// <summary>In seconds.</summary>
    public static double operator -(EpochTime left, EpochTime right) => (left.DateTime - right.DateTime).TotalSeconds;

    public static bool operator ==(EpochTime? left, EpochTime? right) => left?.DateTime == right?.DateTime;
    public static bool operator !=(EpochTime? left, EpochTime? right) => !(left == right);
    public static bool operator <(EpochTime left, EpochTime right) => left.DateTime < right.DateTime;
    public static bool operator >(EpochTime left, EpochTime right) => left.DateTime > right.DateTime;
    public static bool operator <=(EpochTime left, EpochTime right) => left.DateTime <= right.DateTime;
    public static bool operator >=(EpochTime left, EpochTime right) => left.DateTime >= right.DateTime;
}
