using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>Runs while something is dragged over the park, and brings it to the thing on which it is dropped.</summary>
public class DragDropDragMode(DragDropManager manager, object draggedObject, DragDropControle controle)
    : DragDropInputMode(manager, draggedObject, controle)
{
    private ISceneDropHandler? target;
    private Gesture? released;
    private bool running;

    public override void Start()
    {
        running = true;
        HighlightObjects();
        Bus.Publish(new BeginDragMessage(this));
    }

    public override void OnDrag(Gesture pointer)
    {
        var over = pointer.Over?.FindAbove<ISceneDropHandler>();
        if (over != target) target?.OnDragOut(pointer);
        target = over;
        target?.OnDragOver(pointer);
        Manager.Cursor?.ToggleHighlight(target?.MayDrop(pointer) == true);
    }

    public override void OnEndDrag(Gesture pointer)
    {
        released = pointer;
        Manager.InputManager.StopInputMode(pointer.Cancelled ? InputModeStop.Cancel : InputModeStop.Commit);
    }

    /// <summary>What is said if nothing takes it.</summary>
    protected virtual string GetErrorMessage() => Loca.Get("popup_discard_inventory_item_text");

    /// <summary>It is over another cell of the park now.</summary>
    protected virtual void OnCellChanged(Cell? cell) { }

    protected override void CommitInternal() => CheckSceneDrop();

    protected override void CancelInternal() { }

    /// <summary>However it ends. Whoever adds to it calls this first.</summary>
    protected override void CleanUp()
    {
        running = false;
        Manager.CancelInput();
        ClearArrows();
        Bus.Publish(new EndDragMessage(this));
    }

    protected void CheckSceneDrop()
    {
        if (released?.Over is { } over) HandledDrop(over.FindAbove<ISceneDropHandler>()?.OnDrop(released) == true);
    }

    protected void HandledDrop(bool handled)
    {
        if (!handled) Bus.Publish(new NoDropTargetFoundMessage(this, DraggedObject, GetErrorMessage()));
    }

    protected sealed override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        if (changed && running) OnCellChanged(cell);
    }
}
