using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>The way to the nursery from the window of an event or of tasks.</summary>
internal static class Nursery
{
    /// <summary>That window makes room, for the nursery would wait until it is closed. In a game without breeding it stays.</summary>
    public static void Show(object sender)
    {
        if (IBreedingManager.Current is not { } breeding) return;
        // The Animal Hospital has none.
        if (OwnParkJourney.Offer(sender, static park => park.Type != ParkType.Rehab, () => Show(sender))) return;
        ServiceLocator.GetService<IMessageBus>().Publish(new CloseCurrentWindowMessage(sender));
        breeding.ShowBreedingSlotsWindow();
    }
}
