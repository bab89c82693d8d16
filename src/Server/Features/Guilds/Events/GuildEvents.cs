using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Events;

namespace Halvorn.Fennic.Server.Features.Guilds.Events;

/// <summary>Gives guilds the events that they have collected for. All members have them at the same time.</summary>
internal sealed class GuildEvents : IFeature
{
    private readonly EventTemplates templates;

    public GuildEvents(EventTemplates templates, PlayerEvents events)
    {
        this.templates = templates;
        events.AddGuildDates(DatesOf);
    }

    [Call("guild")]
    public GuildEvent? GetCurrentGuildEvent(Player player) => Guilds.Of(player)?.EventAt(player.Now);

    /// <summary>One after the other: a second one would cut the first short.</summary>
    [Action]
    public void StartGuildEvent(Player player, string eventId)
    {
        var guild = Guilds.Of(player) ?? throw Guilds.No(GuildAnswer.NoMember);
        if (guild.EventAt(player.Now) is not null) throw Guilds.No(GuildAnswer.EventRunning);
        var row = templates[eventId];
        guild.ActiveEvent = new(
            ObjectId.New(), eventId, player.Now, player.Now.AddDays(row.Days), player.Now.AddDays(row.Lasting));
        // The games look for a new event whenever something has happened with the donations.
        guild.Touch(GuildArea.Donations, player.Now);
    }

    private static EventDates? DatesOf(Player player, string eventId, bool asHeard) =>
        (asHeard ? Guilds.HeardOf(player) : Guilds.Of(player))?.EventAt(player.Now) is { } running && running.EventTemplateId == eventId
            ? new(running.StartDate.ToUnixTimeSeconds(), running.EndDate.ToUnixTimeSeconds(), running.RemoveDate.ToUnixTimeSeconds())
            : null;
}
