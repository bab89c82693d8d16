using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Starts an event for a guild.</summary>
public class StartGuildEventAction : VOGuildAction
{
    [JsonProperty("event_id")]
    public string EventId { get; set; } = "";
}
