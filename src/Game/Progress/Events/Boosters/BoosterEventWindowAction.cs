using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>The window is to show this event.</summary>
public sealed class BoosterEventWindowAction(BoosterEvent currentEvent) : BaseWindowAction
{
    public BoosterEvent CurrentEvent => currentEvent;
}
