using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>The window is to show this event.</summary>
public sealed class AddBreedingChanceEventWindowAction(AddBreedingChanceEvent currentEvent) : BaseWindowAction
{
    public AddBreedingChanceEvent CurrentEvent => currentEvent;
}
