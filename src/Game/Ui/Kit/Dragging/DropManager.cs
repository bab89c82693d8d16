using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Ui.Kit.Dragging;

/// <summary>A place of the canvas onto which things can be dropped. The first of its handlers that takes a thing gets it.</summary>
public sealed class DropManager : ViewModelBehavior, IDropTarget, IHoverTarget
{
    private readonly List<IDropHandler> handlers = [];

    public void RegisterDropHandler(IDropHandler handler) => handlers.Add(handler);

    public void OnDrop(Gesture gesture) => Taker?.Drop();

    public void OnEnter(Gesture gesture) => Taker?.PointerEntered(gesture);

    public void OnLeave(Gesture gesture) => handlers.ForEach(handler => handler.PointerExited(gesture));

    protected override void Init()
    {
        ListenTo<BeginDragMessage>(_ => handlers.ForEach(static handler => handler.DragStarted()));
        ListenTo<EndDragMessage>(_ => handlers.ForEach(static handler => handler.DragStopped()));
    }

    private IDropHandler? Taker => handlers.Find(static handler => handler.CheckDrop());
}
