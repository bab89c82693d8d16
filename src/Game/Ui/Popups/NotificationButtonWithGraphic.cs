using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>An answer that is given as soon as the pointer goes down on it.</summary>
public class NotificationButtonWithGraphic(
    string label, NotificationDelegate? onClick, NotificationButtonType type = NotificationButtonType.Standard)
    : NotificationButton(label, onClick, type)
{
    /// <summary>It is still clicked by the keys.</summary>
    public override void Register(Control widget)
    {
        base.Register(widget);
        widget.Pressed += Click;
    }

    public override void Deregister()
    {
        Widget?.Pressed -= Click;
        base.Deregister();
    }
}
