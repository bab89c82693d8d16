/*
 * Holds a line of a shared log; BaseLog fills it with the finished message and leaves Username
 * null.
 */
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <inheritdoc cref="IEntry"/>
public class Entry : IEntry
{
    public EpochTime? Time { get; set; }
    public string? Username { get; set; }
    public string Type { get; set; } = "";
    public string Message { get; set; } = "";
}
