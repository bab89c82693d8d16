using Halvorn.Fennic.Progress.Events;

namespace Halvorn.Fennic.Social.Guilds.Events;

/// <inheritdoc cref="IGuildEventManager"/>
public sealed class GuildEventManager(GuildService service, IEventManager events) : IGuildEventManager
{
    private readonly LastUpdate lastUpdate = new("event_last_update");

    /// <summary>The template that has the guild's dates now.</summary>
    private VOEventTemplate? lent;

    public void Initialize(GetGuildTemplatesResponse templates) => service.getCurrentGuildEvent.OnComplete += OnReceived;

    public void DeInitialize()
    {
        service.getCurrentGuildEvent.OnComplete -= OnReceived;
        SetActiveGuildEvent(null, forceEventUpdate: false);
    }

    /// <summary>What a guild collects for may start an event, and events have no time of their own in the news.</summary>
    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        if (lastUpdate.Advance(news.LastDonationsUpdate)) service.GetCurrentGuildEvent();
    }

    public void SetActiveGuildEvent(VOGuildEvent? activeEvent, bool forceEventUpdate)
    {
        var earlier = lent;
        var goesOn = earlier is not null && earlier.StartDate == activeEvent?.StartDate && earlier.Id == activeEvent?.EventTemplateId;
        if (earlier is not null) (earlier.IsGuildEvent, earlier.StartDate, earlier.EndDate, earlier.RemoveDate) = (false, null, null, null);
        lent = null;
        // Without its dates the earlier one ends, before the next one begins.
        if (forceEventUpdate && earlier is not null && !goesOn) events.RefreshEvents();
        if (activeEvent is not null && events.GetEventTemplate($"{activeEvent.EventTemplateId}") is VOEventTemplate template)
        {
            (template.IsGuildEvent, template.StartDate, template.EndDate, template.RemoveDate) =
                (true, activeEvent.StartDate, activeEvent.EndDate, activeEvent.RemoveDate);
            (events.GetUserEvent($"{template.Id}") as VOUserEvent)?.Link(template);
            lent = template;
        }
        if (forceEventUpdate) events.RefreshEvents();
    }

    private void OnReceived(VOGuildEvent? current) => SetActiveGuildEvent(current, forceEventUpdate: true);
}
