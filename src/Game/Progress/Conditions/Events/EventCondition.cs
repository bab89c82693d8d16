using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Progress.Events;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>A condition about one event.</summary>
public abstract class EventCondition : VOCondition
{
    [TypeConverter(typeof(EventFieldConverter))]
    [JsonProperty("event_id")]
    public string EventId { get; set; } = "";

    protected static IEventManager Events => ServiceLocator.GetService<IEventManager>();
}
