using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>A line of the player's log.</summary>
public interface IEntry
{
    EpochTime? Time { get; }

    /// <summary>The category of its provider.</summary>
    string Type { get; }

    string? SubType { get; }

    T GetData<T>() where T : IEntryData;
}
