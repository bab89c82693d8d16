using System.Diagnostics;

namespace Halvorn.Core.Logging;

/// <summary>Hands what the framework logs to whoever listens. Without a listener a call costs nothing.</summary>
/// <remarks>Only for the framework, which knows no engine. A new feature of the game writes to the engine's <c>Log</c>.</remarks>
public static class Logger
{
    private static readonly Stopwatch Watch = Stopwatch.StartNew();
    private static long lastMilliseconds, lastTicks;

    public static event EventHandler<LogEventArgs>? LoggingMessage;
    public static event EventHandler<LogEventArgs>? BeginSampleHandler;
    public static event EventHandler<LogEventArgs>? EndSampleHandler;

    public static void Log(string message, LogLevel level = LogLevel.Log) => LoggingMessage?.Invoke(null, new(message, level));

    public static void BeginSample(string name) => BeginSampleHandler?.Invoke(null, new(name, LogLevel.Error));

    public static void EndSample() => EndSampleHandler?.Invoke(null, new("", LogLevel.Error));

    /// <summary>Begins a new measurement for <see cref="TimeLog"/>.</summary>
    public static void ResetTime() => (lastMilliseconds, lastTicks) = (Watch.ElapsedMilliseconds, Watch.ElapsedTicks);

    /// <summary>Logs how long it took since the last call, and begins the next measurement.</summary>
    public static void TimeLog(string tag)
    {
        Log($"{tag} took {Watch.ElapsedMilliseconds - lastMilliseconds}ms ; {Watch.ElapsedTicks - lastTicks} Ticks");
        ResetTime();
    }
}
