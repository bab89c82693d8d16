namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event that the player takes part in.</summary>
public interface IUserEvent
{
    string EventId { get; }

    /// <summary>It has begun and not ended.</summary>
    bool Active { get; set; }

    /// <summary>None if the server no longer knows the event.</summary>
    IEventTemplate? Template { get; }
}
