using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>Shows floating words over the park. Those at one cell come one after another, so that they don't cover each other.</summary>
public sealed class ScrollingTextManager : Component
{
    private const double PauseTime = 0.5;

    /// <summary>What waits at each cell, and when the last words came there.</summary>
    private readonly Dictionary<Cell, (Queue<ShowScrollingMessageMessage> Waiting, double Last)> cells = [];

    private readonly List<Cell> done = [];

    public Template TextTemplate = null!;

    /// <summary>Where words stand that are to be seen in front of windows.</summary>
    public SceneObject Front = null!;

    protected override void OnCreate()
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<ShowScrollingMessageMessage>(Enqueue);
        // What happens in other players' parks is no business of the player's.
        bus.Subscribe<ParkSwitchedMessage>(message => Object.Find<Element>()!.Alpha = message.IsOwn ? 1 : 0);
        // The next run begins at home.
        bus.Subscribe<DeInitializeApplicationMessage>(_ => Object.Find<Element>()!.Alpha = 1);
    }

    protected override void OnUpdate(float seconds)
    {
        foreach (var (cell, (waiting, last)) in cells)
        {
            if (World.Clock.Time < last + PauseTime) continue;
            if (waiting.TryDequeue(out var next))
            {
                Show(next);
                cells[cell] = (waiting, World.Clock.Time);
            }
            else done.Add(cell);
        }
        foreach (var cell in done) cells.Remove(cell);
        done.Clear();
    }

    private void Enqueue(ShowScrollingMessageMessage message)
    {
        if (!cells.TryGetValue(message.State.Cell, out var place)) cells[message.State.Cell] = place = ([], double.MinValue);
        if (!place.Waiting.Any(other => other.State.Text == message.State.Text)) place.Waiting.Enqueue(message);
    }

    private void Show(ShowScrollingMessageMessage message)
    {
        if (message.State.IsOver) return;
        TextTemplate.Create(message.OverrideSorting ? Front : Object, thing => thing.Find<ScrollingTextBehavior>()!.Init(message));
    }
}
