using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>A feature whose events stand in the player's log. Its filter has the text "systemlog_filter_" + category.</summary>
public interface IEntryDataProvider
{
    /// <summary>The type under which the server's journal keeps its entries.</summary>
    string Category { get; }

    /// <summary>If there are any, only entries of these are shown.</summary>
    string[] SubTypes { get; }

    string? GetSubType(JToken data);

    /// <summary>If it fails, the entry is left out.</summary>
    IEntryData GetEntryData(JToken data);

    string GetEntryDataMessage(IEntry entry);
}
