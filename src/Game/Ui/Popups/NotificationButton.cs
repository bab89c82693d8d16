using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>An answer that a popup offers. It is taken once each time the popup is shown, and closes it.</summary>
public class NotificationButton(string label, NotificationDelegate? onClick, NotificationButtonType type = NotificationButtonType.Standard)
{
    private Control? widget;

    public string Label => label;
    public NotificationButtonType Type => type;

    /// <summary>The popup that it stands on.</summary>
    public INotification? Notification { get; private set; }

    /// <param name="leads">Of several answers, it is the one that leads on.</param>
    public virtual Control CreateWidget(bool leads) => new Button
    {
        Label = label, Style = type == NotificationButtonType.Negative ? Theme.Tones.Red : leads ? Theme.Tones.Green : Theme.Tones.Cream,
    };

    public void Register(Control shown, INotification notification)
    {
        (widget, Notification) = (shown, notification);
        shown.Clicked += Click;
    }

    public void Deregister()
    {
        widget?.Clicked -= Click;
        (widget, Notification) = (null, null);
    }

    protected virtual void OnClickHandler() => onClick?.Invoke(Notification!);

    private void Click()
    {
        if (Notification is not { IsOpen: true } popup) return;
        try { OnClickHandler(); }
        finally
        {
            // The answer may have closed the popup already, and the next one may stand in its place.
            if (Notification == popup) popup.Close();
        }
    }
}
