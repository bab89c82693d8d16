using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events;

/// <inheritdoc cref="IUserEvent"/>
public sealed class VOUserEvent : IUserEvent
{
    public string EventId { get; set; } = "";
    public bool Active { get; set; }

    // Its own dates. By the time that the player is back, its template may tell of next year.
    public EpochTime? StartDate { get; set; }
    public EpochTime? EndDate { get; set; }
    public EpochTime? RemoveDate { get; set; }

    [JsonIgnore] public IEventTemplate? Template { get; set; }

    /// <summary>Takes the template as it was when the player joined the event: itself, unless its dates have changed.</summary>
    public void Link(IEventTemplate? template) => Template = template is VOEventTemplate usual && RemoveDate is not null
        && (usual.StartDate, usual.EndDate, usual.RemoveDate) != (StartDate, EndDate, RemoveDate)
            ? usual.At(StartDate, EndDate, RemoveDate) : template;
}
