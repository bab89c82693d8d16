using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>
/// The base of all popups. Its layout is the content file "popups/" with its own name, whose first window is the frame. Title, text and
/// buttons are there by themselves; the rest it shows in <see cref="ProcessData"/>. Popups are kept and used again.
/// </summary>
public abstract class AbstractNotification<T> : ViewModelBehavior, INotification where T : class, INotificationData
{
    private readonly List<NotificationButton> buttons = [];
    private string usualTitle = "";
    private bool inSight;

    /// <summary>The data's text, if the file has a place for it.</summary>
    public Text? Content;

    /// <summary>Where the buttons stand; at the end of the first column unless the file says otherwise.</summary>
    public Element? ButtonGroup;

    public bool IsOpen { get; private set; }
    public PopupManager Manager { get; set; } = null!;

    protected T Data { get; private set; } = null!;
    protected Window Frame { get; private set; } = null!;

    public virtual INotificationData? GetData() => Data;

    public virtual void SetData(INotificationData data)
    {
        Data = (T)data;
        if (inSight) ShowData();
        else IsOpen = true;
    }

    /// <summary>The one that leads on stands at the right.</summary>
    public virtual void AddButtons(IReadOnlyList<NotificationButton> added)
    {
        if (added.Count == 0) return;
        ButtonGroup ??= Object.FindBelow<Column>(hidden: true)!.Object.Create("Buttons")
            .Add(new Row { Gap = Theme.Space.Medium, Content = Spot.Centre });
        var leading = added.FirstOrDefault(static button => button.Type == NotificationButtonType.Positive)
            ?? added.FirstOrDefault(static button => button.Type == NotificationButtonType.Standard);
        foreach (var button in added.Reverse())
        {
            var widget = button.CreateWidget(leads: button == leading);
            if (added.Count == 1) widget.MinSize = new(224, 0);
            else if (added.Count == 2) widget.Grow = 1;
            RegisterButton(button, ButtonGroup.Object.Create(button.Label).Add(widget));
            buttons.Add(button);
        }
    }

    public virtual void ClearButtons()
    {
        foreach (var button in buttons) button.Deregister();
        buttons.Clear();
        if (ButtonGroup is null) return;
        foreach (var widget in ButtonGroup.Object.Children.ToArray()) widget.Destroy();
    }

    public virtual void Open()
    {
        IsOpen = true;
        Frame.Appear();
    }

    public virtual void TakeKeys()
    {
        if (!IsOpen) return;
        var field = Object.FindBelow<TextField>();
        World.System<CanvasStage>().Focus.On = field?.Object ?? ButtonGroup?.Object.Children.LastOrDefault();
        field?.Offered = true;
    }

    [Operation]
    public virtual void Close()
    {
        if (!IsOpen) return;
        IsOpen = false;
        Frame.Vanish(OnClosed);
        (Data as BaseNotificationData)?.OnClose?.Invoke(this);
    }

    /// <summary>It is out of sight.</summary>
    protected virtual void OnClosed() => Manager.Remove(this);

    /// <summary>Shows what the data says. Called each time before it comes into sight, and for new data while it is there.</summary>
    protected virtual void ProcessData(T data) { }

    /// <summary>Binds an answer to the widget that has been made for it.</summary>
    protected virtual void RegisterButton(NotificationButton button, Control widget)
    {
        button.Register(widget);
        button.Notification = this;
    }

    /// <summary>For popups that want no answer before they have shown everything.</summary>
    protected void HideButtons() => buttons.ForEach(static button => button.Hide());

    protected void ShowButtons() => buttons.ForEach(static button => button.Show());

    protected override void OnAwake()
    {
        base.OnAwake();
        Frame = Object.FindBelow<Window>(hidden: true)!;
        Frame.Closed += Close;
        usualTitle = Frame.Title;
    }

    protected override void Init()
    {
        base.Init();
        inSight = true;
        ShowData();
        if (IsOpen) Open();
        Bus.Publish(new PopupOpenedMessage(this, GetType()));
    }

    protected override void DeInit()
    {
        base.DeInit();
        (inSight, IsOpen) = (false, false);
    }

    private void ShowData()
    {
        (Frame.Title, Frame.Closable) = (Data.Title ?? usualTitle, Data.MayUseCloseButton);
        Content?.Content = Data.Content ?? "";
        ProcessData(Data);
    }
}
