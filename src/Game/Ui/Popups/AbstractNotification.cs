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

    /// <summary>The data's text, if the file has a place for it.</summary>
    public Text? Content;

    /// <summary>Where the buttons stand; at the end of the first column unless the file says otherwise.</summary>
    public Element? ButtonGroup;

    public bool IsOpen { get; private set; }
    public PopupManager Manager { get; set; } = null!;

    protected T Data { get; private set; } = null!;
    protected Window Frame { get; private set; } = null!;

    public INotificationData? GetData() => Data;

    public void SetData(INotificationData data) => (Data, IsOpen) = ((T)data, true);

    /// <summary>The one that leads on stands at the right.</summary>
    public void AddButtons(IReadOnlyList<NotificationButton> added)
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
            button.Register(ButtonGroup.Object.Create(button.Label).Add(widget), this);
            buttons.Add(button);
        }
    }

    public void ClearButtons()
    {
        foreach (var button in buttons) button.Deregister();
        buttons.Clear();
        if (ButtonGroup is null) return;
        foreach (var widget in ButtonGroup.Object.Children.ToArray()) widget.Destroy();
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

    /// <summary>Shows what the data says. Called each time before it comes into sight.</summary>
    protected virtual void ProcessData(T data) { }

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
        (Frame.Title, Frame.Closable) = (Data.Title ?? usualTitle, Data.MayUseCloseButton);
        Content?.Content = Data.Content ?? "";
        ProcessData(Data);
        Frame.Appear();
        World.System<CanvasStage>().Focus.On = Object.FindBelow<TextField>(hidden: true)?.Object ?? ButtonGroup?.Object.Children.LastOrDefault();
        Bus.Publish(new PopupOpenedMessage(this, GetType()));
    }

    protected override void DeInit()
    {
        base.DeInit();
        IsOpen = false;
    }
}
