/*
 * Queues popup requests from the message bus and shows them one at a time in a plain window,
 * whatever class they name. Add fills the waiting list, OnUpdate opens the next request once no
 * window is up, and the nested Popup builds that window and acts as the notification of its
 * buttons. A close message takes the window away without the OnClose callback that Popup.Close
 * runs.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Shows popups of every class in the same plain window, the most urgent first.</summary>
public sealed class PlainPopups : Component
{
    private readonly List<ShowPopupMessage> waiting = [];
    /// <summary>
    /// Stays set after its window has gone, so IsOpen, not null, tells whether a popup is up.
    /// </summary>
    private Popup? open;

    protected override void OnStart()
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<ShowPopupMessage>(Add);
        bus.Subscribe<CloseCurrentPopupMessage>(Close);
    }

    protected override void OnUpdate(float seconds)
    {
        // MaxBy gives null for an empty list and the first among equals: of priorities 80, 100 and
        // 100 the earlier 100 opens.
        if (open is { IsOpen: true } || waiting.MaxBy(static message => message.Data.Priority) is not { } next) return;
        waiting.Remove(next);
        open = new(next, Object.Create("Popup").Add(new CanvasRoot { Order = 1000 }));
    }

    private void Add(ShowPopupMessage message)
    {
        // Drops a request whose data equals that of the open popup or of a waiting one. Once that
        // popup has closed, equal data is taken again.
        if (open is { IsOpen: true } && message.Data.Equals(open.GetData()) || waiting.Exists(other => message.Data.Equals(other.Data))) return;
        waiting.Add(message);
    }

    private void Close(CloseCurrentPopupMessage message)
    {
        open?.Remove();
        if (message.ClearQueue) waiting.Clear();
    }

    private sealed class Popup : INotification
    {
        private readonly ShowPopupMessage message;
        private readonly CanvasRoot canvas;

        public Popup(ShowPopupMessage message, CanvasRoot canvas)
        {
            (this.message, this.canvas) = (message, canvas);
            var window = canvas.Object.Create("Window").Add(new Window { Title = message.Data.Title ?? "", Size = new(592, 328), Closable = false });
            var column = window.Object.Create("Column").Add(new Column { Gap = Theme.Space.Medium });
            column.Object.Create("Text").Add(new Text { Content = message.Data.Content ?? "", Lines = 0, At = Spot.Centre, Grow = 1, Rich = false });
            var row = column.Object.Create("Buttons").Add(new Row { Gap = Theme.Space.Medium, Align = Spot.Centre });
            foreach (var button in message.Buttons)
            {
                button.Notification = this;
                row.Object.Create(button.Label).Add(new Button { Label = button.Label }).Clicked += button.Click;
            }
            window.Appear();
        }

        public bool IsOpen => canvas.Exists();

        public INotificationData GetData() => message.Data;

        public void Close()
        {
            // The window is removed before the callback runs. Data of any class but these two has
            // no callback here.
            Remove();
            (message.Data switch { App.Errors.ErrorNotificationData data => data.OnClose, StandardNotificationData data => data.OnClose, _ => null })?.Invoke(this);
        }

        public void Remove() => canvas.Object.Destroy();
    }
}
