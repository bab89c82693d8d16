using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>A line of a shared log, ready to be shown.</summary>
public interface IEntry
{
    EpochTime? Time { get; }

    /// <summary>Only in logs that show it apart from the message.</summary>
    string? Username { get; }

    string Type { get; }
    string Message { get; }
}
