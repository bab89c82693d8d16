namespace Halvorn.Core.Logging;

/// <summary>One line of the log on its way to the sinks.</summary>
public sealed class LogEventArgs(string message, LogLevel level) : EventArgs
{
    public string Message => message;
    public LogLevel Level => level;
}
