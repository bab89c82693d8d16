using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>The way from an event's window to the nursery.</summary>
internal static class Nursery
{
    /// <summary>The event's window makes room, for the nursery would wait until it is closed. In a game without breeding it stays.</summary>
    public static void Show(object sender)
    {
        if (IBreedingManager.Current is not { } breeding) return;
        ServiceLocator.GetService<IMessageBus>().Publish(new CloseCurrentWindowMessage(sender));
        breeding.ShowBreedingSlotsWindow();
    }
}
