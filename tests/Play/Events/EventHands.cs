using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Ui.Windows;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Events;

/// <summary>What a player does with the events of the year.</summary>
public static class EventHands
{
    /// <summary>Only the tasks of events are still to come.</summary>
    public static PreparedPlayer BehindTheStory(this PreparedPlayer player) => player.Finished(
        [.. player.Feature<TaskTemplates>().Rows.Where(task => task.Type is TaskType.Task or TaskType.Challenge or TaskType.ZazLevel).Select(task => task.Id)]);

    extension(TestGame game)
    {
        public IEventManager CurrentEvents => game.Service<IEventManager>();

        /// <summary>The one that is open.</summary>
        public BaseWindow? Window => game.Host.World.FindAll<BaseWindow>().LastOrDefault(window => window.IsOpen);

        /// <summary>Time goes by while the player is away, until so long after the next beginning of an event.</summary>
        public void PassUntil(string eventId, double hours = 1)
        {
            var templates = game.Server.Services.GetRequiredService<EventTemplates>();
            var start = DateTimeOffset.FromUnixTimeSeconds(templates.DatesOf(templates[eventId], game.Now)!.Value.Start);
            if (start.AddHours(hours) > game.Now) game.Pass(start.AddHours(hours) - game.Now);
        }

        /// <summary>Waits for the window with which an event begins.</summary>
        public void SeeWindow(string name) =>
            game.Until(() => game.Window?.GetType().Name == name, $"the {name} is open");

        /// <summary>Presents of the day and other news, each of which waits for a calm moment.</summary>
        public void ClosePopups()
        {
            for (game.Run(3); TestGame.FrontPopup is { IsOpen: true } popup; game.Run(3)) popup.Close();
        }

        public void CloseWindow()
        {
            game.Window!.OnCloseClicked();
            game.Run(0.5);
        }
    }
}
