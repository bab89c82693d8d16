/*
 * Gives conditions about events the id they compare with and access to the event manager, which is
 * looked up anew at each use.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Progress.Events;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>A condition about one event.</summary>
public abstract class EventCondition : VOCondition
{
    [TypeConverter(typeof(EventFieldConverter))]
    public string EventId { get; set; } = "";

    protected static IEventManager Events => ServiceLocator.GetService<IEventManager>();
}
