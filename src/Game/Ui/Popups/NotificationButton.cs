namespace Halvorn.Fennic.Ui.Popups;

/// <summary>An answer that a popup offers. It is taken once, and closes the popup.</summary>
public class NotificationButton(string label, NotificationDelegate? onClick, NotificationButtonType type = NotificationButtonType.Standard)
{
    private bool clicked;

    public string Label => label;
    public NotificationButtonType Type => type;

    /// <summary>The popup that it stands on.</summary>
    public INotification? Notification { get; set; }

    public void Click()
    {
        if (clicked || Notification is not { IsOpen: true } popup) return;
        clicked = true;
        OnClickHandler();
        popup.Close();
    }

    protected virtual void OnClickHandler() => onClick?.Invoke(Notification!);
}
