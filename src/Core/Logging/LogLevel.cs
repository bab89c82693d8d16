namespace Halvorn.Core.Logging;

/// <summary>How grave a line of the log is.</summary>
public enum LogLevel
{
    Trace = 0,
    Log = 1,
    Warning = 2,
    Error = 3,
}
