namespace Halvorn.Fennic.Rules.Events;

/// <summary>How a door of an event's calendar stands.</summary>
public enum Door
{
    /// <summary>Its day has yet to come.</summary>
    Shut,

    /// <summary>It is today's, and costs nothing.</summary>
    Free,

    /// <summary>Its day has passed. It still opens for a price.</summary>
    Missed,

    Opened,
}
