using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>The window is to show this event.</summary>
public sealed class BreedingEventWindowAction(BreedingEvent currentEvent) : BaseWindowAction
{
    public BreedingEvent CurrentEvent => currentEvent;
}
