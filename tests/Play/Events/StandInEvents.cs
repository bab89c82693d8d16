/*
 * Starts an event made of given modifiers in a running game, without a row in the content.
 * RunEvent tells the game and the server separately, and both have to get the same modifiers, or
 * they would reckon differently.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Server.Features.Modifiers;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Events;

/// <summary>Lets an event run on both sides.</summary>
public static class StandInEvents
{
    public static void RunEvent(this TestGame game, params Modifier[] modifiers)
    {
        var events = game.Service<IEventManager>();
        // A year ahead, so that the event neither ends nor is removed while a test plays.
        var end = EpochTime.FromDelta((long)TimeSpan.FromDays(365).TotalSeconds);
        var id = modifiers.OfType<RunningEvent>().FirstOrDefault()?.Id ?? "";
        events.AddNewEvent(new VOUserEvent
        {
            EventId = id, Active = true, Template = new StandInEvent(modifiers) { EndDate = end, RemoveDate = end },
        });
        // Published after the event has been added, so that whoever listens already finds it.
        game.Service<IMessageBus>().Publish(new EventsChangedMessage(events));
        game.Server.Services.GetRequiredService<PlayerModifiers>().AddSource(_ => modifiers);
    }

    private sealed class StandInEvent(Modifier[] modifiers) : VOEventTemplate
    {
        public override EventButtonType EventButtonType => EventButtonType.TimedEvent;

        public override Sprite? GetIcon() => null;

        /// <summary>
        /// The RunningEvent is left out here because its id already went into EventId; the server's
        /// source gets the whole list.
        /// </summary>
        public override IEnumerable<Modifier> GetModifiers(bool active) => modifiers.Where(modifier => modifier is not RunningEvent);
    }
}
