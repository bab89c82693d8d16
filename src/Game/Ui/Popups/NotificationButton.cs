using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>An answer that a popup offers. It is taken once each time the popup is shown, and closes it.</summary>
public class NotificationButton(string label, NotificationDelegate? onClick, NotificationButtonType type = NotificationButtonType.Standard)
{
    public string Label => label;
    public NotificationButtonType Type { get; set; } = type;
    public NotificationDelegate? OnClick { get; set; } = onClick;

    /// <summary>The popup that it stands on.</summary>
    public INotification? Notification { get; set; }

    /// <summary>What the player sees of it while it stands on a popup.</summary>
    protected Control? Widget { get; private set; }

    /// <param name="leads">Of several answers, it is the one that leads on.</param>
    public virtual Control CreateWidget(bool leads) => new Button
    {
        Label = label, Style = Type == NotificationButtonType.Negative ? Theme.Tones.Red : leads ? Theme.Tones.Green : Theme.Tones.Cream,
    };

    public virtual void Register(Control widget)
    {
        Widget = widget;
        widget.Clicked += Click;
    }

    public virtual void Deregister()
    {
        Widget?.Clicked -= Click;
        (Widget, Notification) = (null, null);
    }

    public void Show() => Widget?.Object.ActiveSelf = true;

    public void Hide() => Widget?.Object.ActiveSelf = false;

    /// <summary>Gives the answer, for a motion that ends with it.</summary>
    public void OnAnimationDone()
    {
        if (Notification is not { } popup) return;
        try { OnClickHandler(); }
        finally
        {
            // The answer may have closed the popup already, and the next one may stand in its place.
            if (Notification == popup) popup.Close();
        }
    }

    protected virtual void OnClickHandler() => OnClick?.Invoke(Notification!);

    /// <summary>Gives the answer, unless the popup has one already.</summary>
    protected void Click()
    {
        if (Notification is { IsOpen: true }) OnAnimationDone();
    }
}
