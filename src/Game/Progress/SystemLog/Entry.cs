/*
 * Carries a log line's data, which GetData casts; a wrong type throws.
 */
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <inheritdoc cref="IEntry"/>
public sealed record Entry(EpochTime? Time, string Type, string? SubType, IEntryData Data) : IEntry
{
    public T GetData<T>() where T : IEntryData => (T)Data;
}
