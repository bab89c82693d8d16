using System.Diagnostics;
using static SDL.SDL3;

namespace Halvorn.Engine.Hosting;

/// <summary>Keeps frames from coming faster than wanted, without drifting.</summary>
public sealed class Pace
{
    private long due = Stopwatch.GetTimestamp();

    /// <summary>The most frames in a second; 0 for as many as the machine makes.</summary>
    public int FrameRate { get; set; } = 30;

    internal void Wait()
    {
        var now = Stopwatch.GetTimestamp();
        // Who is late goes on from here instead of hurrying to catch up.
        due = FrameRate > 0 ? Math.Max(now, due + Stopwatch.Frequency / FrameRate) : now;
        if (due > now) SDL_DelayPrecise((ulong)((due - now) * 1e9 / Stopwatch.Frequency));
    }
}
