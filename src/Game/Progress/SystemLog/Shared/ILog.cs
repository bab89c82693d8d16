namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>The history of a shared thing such as a guild. The server writes it, and it is fetched page by page.</summary>
public interface ILog
{
    IEnumerable<IEntry> Entries { get; }

    /// <param name="filters">The categories that are wanted.</param>
    /// <param name="timestamp">In Unix seconds; older entries are wanted.</param>
    /// <param name="count">How many.</param>
    /// <param name="fullRefresh">They take the place of those fetched so far.</param>
    void GetLog(IEnumerable<string> filters, long timestamp, int count, bool fullRefresh);

    void ClearLog();
}
