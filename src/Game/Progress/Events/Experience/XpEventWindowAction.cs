using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>The window is to show this event.</summary>
public sealed class XpEventWindowAction(XpEvent currentEvent) : BaseWindowAction
{
    public XpEvent CurrentEvent => currentEvent;
}
