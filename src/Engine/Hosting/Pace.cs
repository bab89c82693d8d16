using System.Diagnostics;
using static SDL.SDL3;

namespace Halvorn.Engine.Hosting;

/// <summary>Keeps frames from coming faster than wanted, without drifting.</summary>
internal sealed class Pace
{
    private long due = Stopwatch.GetTimestamp();

    /// <param name="rate">Frames in a second; 0 does not wait.</param>
    public void Wait(int rate)
    {
        var now = Stopwatch.GetTimestamp();
        // Who is late goes on from here instead of hurrying to catch up.
        due = rate > 0 ? Math.Max(now, due + Stopwatch.Frequency / rate) : now;
        if (due > now) SDL_DelayPrecise((ulong)((due - now) * 1e9 / Stopwatch.Frequency));
    }
}
