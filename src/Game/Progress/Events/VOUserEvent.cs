using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events;

/// <inheritdoc cref="IUserEvent"/>
public sealed class VOUserEvent : IUserEvent
{
    [JsonProperty("event_id")] public string EventId { get; set; } = "";
    public bool Active { get; set; }
    [JsonIgnore] public IEventTemplate? Template { get; set; }
}
