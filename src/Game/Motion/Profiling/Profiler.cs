namespace Halvorn.Fennic.Motion.Profiling;

/// <summary>Where the simulation times itself. Until it is enabled a call costs one test, so the calls can stay in hot paths.</summary>
public static class Profiler
{
    private static IProfiler profiler = new DefaultProfiler();
    private static ILoadMonitor loadMonitor = new DefaultLoadMonitor();

    public static bool Enabled { get; set; }

    /// <summary>If set, only this thread is measured.</summary>
    public static Thread? Filter { get; set; }

    public static Action<string>? OnPush { get; set; }
    public static Action? OnPop { get; set; }

    public static IEnumerable<ProfileRecord> TimeRecords => profiler.Records;
    public static IEnumerable<LoadRecord> LoadRecords => loadMonitor.Records;

    private static bool IsListening => Enabled && (Filter is null || Filter == Thread.CurrentThread);
    private static ILoadMonitor? ListeningMonitor => IsListening ? loadMonitor : null;

    public static void SetProfiler(IProfiler profiler) => Profiler.profiler = profiler;
    public static void SetLoadMonitor(ILoadMonitor loadMon) => loadMonitor = loadMon;

    public static void Push(string tag)
    {
        if (!IsListening) return;
        OnPush?.Invoke(tag);
        profiler.Push(tag);
    }

    /// <returns>How many microseconds the scope took; -1 if it was not measured.</returns>
    public static double Pop()
    {
        if (!IsListening) return -1;
        OnPop?.Invoke();
        return profiler.Pop();
    }

    public static void StartUse(string tag) => ListeningMonitor?.StartUse(tag);
    public static void StopUse(string tag) => ListeningMonitor?.StopUse(tag);
    public static void Watch(string tag) => ListeningMonitor?.Watch(tag);
    public static void Unwatch(string tag) => ListeningMonitor?.Unwatch(tag);

    /// <summary>Only the times; the loads stay.</summary>
    public static void ResetAll() => profiler.ResetAll();
}
