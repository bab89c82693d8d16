using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Halvorn.Benchmarks.Park;

/// <summary>What a piece of work has taken this thread.</summary>
/// <param name="Time">Milliseconds by the wall clock; a busy machine makes them more.</param>
/// <param name="Processor">Milliseconds for which the thread was at work.</param>
/// <param name="Garbage">Bytes.</param>
internal readonly partial record struct Effort(double Time, double Processor, long Garbage)
{
    private const int ThreadClock = 3;

    public static Effort Of(Action work)
    {
        var (garbage, processor, start) = (GC.GetAllocatedBytesForCurrentThread(), ProcessorTime(), Stopwatch.GetTimestamp());
        work();
        return new(
            Stopwatch.GetElapsedTime(start).TotalMilliseconds, ProcessorTime() - processor, GC.GetAllocatedBytesForCurrentThread() - garbage);
    }

    /// <summary>Other systems than Linux only tell the time by the wall clock.</summary>
    public static double ProcessorTime() => OperatingSystem.IsLinux() && GetTime(ThreadClock, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment time);

    private readonly record struct Moment(long Seconds, long Nanoseconds);
}
