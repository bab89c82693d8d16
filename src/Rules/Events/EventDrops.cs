using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Rules.Events;

/// <summary>When the decoration of an event gives its currency.</summary>
public static class EventDrops
{
    /// <summary>The seconds from placing it to its first drop; none if it gives nothing.</summary>
    /// <param name="eventId">The event that it belongs to, if any.</param>
    /// <param name="dropDuration">Seconds from one drop to the next.</param>
    /// <param name="isNew">It has never been placed before. Storing and placing it again must not shorten the wait.</param>
    /// <param name="empty">It has given all that it had.</param>
    /// <param name="modifiers">What holds for the player.</param>
    public static long? FirstWait(string? eventId, long dropDuration, bool isNew, bool empty, ActiveModifiers modifiers) =>
        empty || !modifiers.IsRunning(eventId) ? null : isNew ? 0 : dropDuration;

    /// <summary>The seconds from a drop that was collected to the next; none if that was the last one.</summary>
    public static long? NextWait(string eventId, long dropDuration, ActiveModifiers modifiers) =>
        modifiers.IsRunning(eventId) ? dropDuration : null;
}
