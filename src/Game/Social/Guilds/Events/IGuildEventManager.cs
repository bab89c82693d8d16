namespace Halvorn.Fennic.Social.Guilds.Events;

/// <summary>Lends the dates of the guild's event to the template that says what happens in it.</summary>
public interface IGuildEventManager : IGuildSubManager
{
    /// <param name="activeEvent">None when there is none, or no guild.</param>
    /// <param name="forceEventUpdate">Begins or ends it at once, not at the next look at all events.</param>
    void SetActiveGuildEvent(VOGuildEvent? activeEvent, bool forceEventUpdate);
}
