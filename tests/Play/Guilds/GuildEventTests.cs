/*
 * Follows one experience event of a guild through the ways it can end: by time and by leaving the
 * guild. The server starts the event while the player is prepared, and the clock is moved only
 * between Quit and Start, so each new start has to work out afresh whether the event still runs.
 */
using Halvorn.Fennic.Progress.Events.Experience;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Events;
using Halvorn.Tests.Play.Events;
using GuildFeature = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>A guild has days on which its animals bring more experience.</summary>
public sealed class GuildEventTests : PlayTest
{
    private const string Event = "guild_event_xp";

    [Fact]
    public void Event_of_the_guild_lasts_for_three_days_or_until_the_player_leaves_it()
    {
        // InGuild has to come before the event is started, because the event belongs to the guild
        // of the member.
        game.Start(player => player.Level(20).InGuild(GuildMemberRole.Member)
            .With(member => player.Feature<GuildEvents>().StartGuildEvent(member, Event)));
        game.SeeWindow(nameof(XpEventWindow));
        game.Run(1);
        game.Picture("guild-event");
        game.CloseWindow();
        game.Picture("guild-event-park");

        game.Quit();
        game.Pass(TimeSpan.FromDays(1));
        game.Start();
        game.Until(() => game.CurrentEvents.GetUserEvent(Event) is { Active: true, Template.IsGuildEvent: true }, "the event goes on");

        game.Quit();
        // One day has passed already, so this makes 1 + 2 = 3 days and the event has reached its
        // end.
        game.Pass(TimeSpan.FromDays(2));
        game.Start();
        game.Until(() => game.CurrentEvents.GetUserEvent(Event) is null, "the event is over");

        game.Quit();
        game.Start(player => player.With(member => player.Feature<GuildEvents>().StartGuildEvent(member, Event)));
        game.Until(() => game.CurrentEvents.IsEventActive(Event), "there is another one");
        game.ClosePopups();
        game.Restart();
        game.Until(() => game.CurrentEvents.IsEventActive(Event), "it goes on");
        // He leaves on the server only, so the running game has to hear of it by itself; hence the
        // wait.
        game.Prepare(static player => player.With(thrownOut => player.Feature<GuildFeature>().Leave(thrownOut)));
        game.Until(() => game.Guilds.Guild is null, "he is thrown out", 100);
        Assert.False(game.CurrentEvents.IsEventActive(Event), "The event stays with the guild.");
        game.Run(5);
    }
}
