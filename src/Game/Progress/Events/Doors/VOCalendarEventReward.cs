using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>What is behind a door.</summary>
public sealed class VOCalendarEventReward
{
    [JsonProperty("action")] public IAction Action { get; set; } = null!;

    /// <summary>The first is 1.</summary>
    [JsonProperty("day")] public int Day { get; set; }
}
