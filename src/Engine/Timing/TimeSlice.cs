using System.Diagnostics;

namespace Halvorn.Engine.Timing;

/// <summary>How long a frame may be held up by work that can also be done in the next ones.</summary>
public struct TimeSlice(Clock clock, double seconds)
{
    private long start = Stopwatch.GetTimestamp();

    /// <summary>Never in <see cref="Clock.Steady"/> frames, which take as long as they need.</summary>
    public readonly bool IsOver => !clock.Steady && Stopwatch.GetElapsedTime(start).TotalSeconds > seconds;

    /// <summary>Another frame gives as much again.</summary>
    public void Renew() => start = Stopwatch.GetTimestamp();
}
