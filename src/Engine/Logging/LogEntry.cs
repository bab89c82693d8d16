namespace Halvorn.Engine.Logging;

/// <summary>One line of the engine's log.</summary>
public sealed record LogEntry(LogType Type, string Text, string Trace = "")
{
    public bool IsMissingContent { get; init; }
}
