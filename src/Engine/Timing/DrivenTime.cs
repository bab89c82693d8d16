namespace Halvorn.Engine.Timing;

/// <summary>A time source that stands still until it is told to go on. Tests play an hour in seconds with it.</summary>
public sealed class DrivenTime(DateTimeOffset start) : TimeProvider
{
    private long ticks;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override TimeZoneInfo LocalTimeZone => Zone;

    /// <summary>Where the player lives.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    /// <summary>How far the clock on the wall is ahead. It can be put right without any time going by.</summary>
    public TimeSpan Ahead { get; set; }

    public override long GetTimestamp() => Interlocked.Read(ref ticks);
    public override DateTimeOffset GetUtcNow() => start.AddTicks(GetTimestamp()) + Ahead;

    public void Advance(double seconds) => Interlocked.Add(ref ticks, (long)(seconds * TimeSpan.TicksPerSecond));
}
