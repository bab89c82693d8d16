using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>The event that a decoration belongs to, and how much of its currency it drops.</summary>
public sealed class VOEventDecoInfo
{
    [JsonProperty("event_id")] public string EventId { get; set; } = "";
    [JsonProperty("drop_amount")] public uint DropAmount { get; set; }

    /// <summary>Seconds from one drop to the next.</summary>
    [JsonProperty("drop_duration")] public uint DropDuration { get; set; }

    /// <summary>What it costs to let an empty one drop again.</summary>
    public uint Price { get; set; }

    public Currency Currency { get; set; }
}
