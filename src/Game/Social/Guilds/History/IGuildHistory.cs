using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>What has happened in the guild.</summary>
public interface IGuildHistory : ILog
{
    /// <summary>In the order in which they came.</summary>
    IEnumerable<IEntryDataProvider> Providers { get; }

    /// <summary>There is one for each category.</summary>
    void RegisterEntryDataProvider(IEntryDataProvider provider);
}
