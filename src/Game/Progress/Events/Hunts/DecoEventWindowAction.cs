using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>The window is to show the player's part in an event with decorations.</summary>
public sealed class DecoEventWindowAction(IUserEvent currentEvent) : BaseWindowAction
{
    public IUserEvent CurrentEvent => currentEvent;
}
