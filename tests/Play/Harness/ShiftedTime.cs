namespace Halvorn.Tests.Play.Harness;

/// <summary>Another clock that goes as fast as the first, but shows another time.</summary>
internal sealed class ShiftedTime(TimeProvider first, TimeSpan ahead) : TimeProvider
{
    public override long TimestampFrequency => first.TimestampFrequency;
    public override TimeZoneInfo LocalTimeZone => first.LocalTimeZone;

    public override long GetTimestamp() => first.GetTimestamp();
    public override DateTimeOffset GetUtcNow() => first.GetUtcNow() + ahead;
}
