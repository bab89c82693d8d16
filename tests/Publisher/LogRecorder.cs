using Halvorn.Engine.Logging;

namespace Halvorn.Tests.Publisher;

/// <summary>Keeps what this thread logs. There is but one log, so tests that listen to it take turns.</summary>
public sealed class LogRecorder : IDisposable
{
    public const string Turns = nameof(LogRecorder);

    public LogRecorder()
    {
        Log.BeginOnThisThread();
        Log.Received += Entries.Add;
    }

    public List<LogEntry> Entries { get; } = [];

    public bool Has(LogType type, string text) => Entries.Exists(entry => entry.Type == type && entry.Text.Contains(text));

    public void Dispose() => Log.Received -= Entries.Add;
}
