namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>The player's own history. The server writes it, and it is fetched page by page.</summary>
public interface ISystemlog
{
    /// <summary>There is one for each category.</summary>
    void RegisterEntryDataProvider(IEntryDataProvider provider);

    /// <summary>What has been fetched, newest first.</summary>
    IEnumerable<IEntry> Entries { get; }

    IEnumerable<IEntryDataProvider> Providers { get; }

    /// <summary>The time to ask with for the next page; none if the last page was the end of the log.</summary>
    long? NextTimestamp { get; }

    string GetMessage(IEntry entry);

    /// <summary>Fetches entries from before a time in Unix seconds. A <see cref="SystemlogDataReceivedMessage"/> ends the wait.</summary>
    void GetSystemlog(long timestamp, int count);

    /// <summary>Forgets what has been fetched, and what is still on its way.</summary>
    void ClearSystemlog();
}
