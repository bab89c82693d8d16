using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>The standard popup with a line to write in.</summary>
public class InputNotification : StandardNotification
{
    public TextField Input = null!;
}
