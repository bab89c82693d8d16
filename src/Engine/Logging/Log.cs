using System.Collections.Concurrent;

namespace Halvorn.Engine.Logging;

/// <summary>The engine's log. Entries of any thread reach <see cref="Received"/> on the main thread.</summary>
/// <remarks>This is the log that a new feature takes. Those of the framework and of the publisher's services end here too.</remarks>
public static class Log
{
    private static readonly ConcurrentQueue<LogEntry> FromElsewhere = [];
    private static int mainThread = Environment.CurrentManagedThreadId;
    private static bool delivering;

    public static event Action<LogEntry>? Received;

    public static void Info(string text) => Write(new(LogType.Log, text));
    public static void Warning(string text) => Write(new(LogType.Warning, text));
    public static void Error(string text) => Write(new(LogType.Error, text, Environment.StackTrace));
    public static void Exception(Exception error) => Write(new(LogType.Exception, $"{error.GetType().Name}: {error.Message}", error.ToString()));

    /// <summary>Warns of a text, icon, model or sound that is not there. The game goes on without it, and a test fails.</summary>
    public static void Missing(string text) => Write(new(LogType.Warning, text) { IsMissingContent = true });

    public static void Write(LogEntry entry)
    {
        // What the handlers themselves write would call them again and again.
        if (Environment.CurrentManagedThreadId == mainThread && !delivering) Deliver(entry);
        else FromElsewhere.Enqueue(entry);
    }

    /// <summary>
    /// For whoever reads along. The terminal that the program was started in may be closed meanwhile, or the disk full that has its file: the
    /// program goes on.
    /// </summary>
    public static void Print(string text)
    {
        try { Console.Error.WriteLine(text); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>The calling thread is the one that runs the frames.</summary>
    public static void BeginOnThisThread() => mainThread = Environment.CurrentManagedThreadId;

    /// <summary>Delivers what has been written meanwhile. Called once a frame.</summary>
    public static void DeliverPending()
    {
        for (var count = FromElsewhere.Count; count > 0 && FromElsewhere.TryDequeue(out var entry); count--) Deliver(entry);
    }

    private static void Deliver(LogEntry entry)
    {
        delivering = true;
        try { Received?.Invoke(entry); }
        catch (Exception error) { Print($"The log's own handler failed: {error}"); }
        finally { delivering = false; }
    }
}
