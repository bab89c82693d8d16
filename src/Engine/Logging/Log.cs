using System.Collections.Concurrent;

namespace Halvorn.Engine.Logging;

/// <summary>The engine's log. Entries of any thread reach <see cref="Received"/> on the main thread.</summary>
public static class Log
{
    private static readonly ConcurrentQueue<LogEntry> FromElsewhere = [];
    private static int mainThread = Environment.CurrentManagedThreadId;

    public static event Action<LogEntry>? Received;

    public static void Info(string text) => Write(new(LogType.Log, text));
    public static void Warning(string text) => Write(new(LogType.Warning, text));
    public static void Error(string text) => Write(new(LogType.Error, text, Environment.StackTrace));
    public static void Exception(Exception error) => Write(new(LogType.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString()));

    public static void Write(LogEntry entry)
    {
        if (Environment.CurrentManagedThreadId == mainThread) Deliver(entry);
        else FromElsewhere.Enqueue(entry);
    }

    /// <summary>The calling thread is the one that runs the frames.</summary>
    public static void BeginOnThisThread() => mainThread = Environment.CurrentManagedThreadId;

    /// <summary>Delivers what other threads have written. Called once a frame.</summary>
    public static void DeliverPending()
    {
        while (FromElsewhere.TryDequeue(out var entry)) Deliver(entry);
    }

    private static void Deliver(LogEntry entry)
    {
        try { Received?.Invoke(entry); }
        catch (Exception error) { Console.Error.WriteLine($"The log's own handler failed: {error}"); }
    }
}
