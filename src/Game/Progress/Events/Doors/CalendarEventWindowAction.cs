using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events.Doors;

/// <summary>The window is to show the player's calendar.</summary>
/// <param name="background">Lies behind the doors, if there is one.</param>
public sealed class CalendarEventWindowAction(IUserEvent currentEvent, Sprite? background = null) : BaseWindowAction
{
    public IUserEvent CurrentEvent => currentEvent;
    public Sprite? Background => background;
}
