using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>Runs while something is dragged over the park, and brings it to the thing on which it is dropped.</summary>
public class DragDropDragMode(DragDropManager manager, object draggedObject, DragDropControle controle) : InputMode
{
    private ISceneDropHandler? target;
    private Gesture? released;

    public override bool ShouldScrollAtBorder => controle.ShouldScrollAtBorder;

    /// <summary>It goes on when a window or popup opens.</summary>
    public virtual bool OutlivesWindows => false;

    /// <summary>What hangs on the pointer stays in the window, even if the pointer leaves it.</summary>
    public virtual bool PreventOutOfScreen => false;

    protected DragDropManager Manager => manager;
    protected object DraggedObject => draggedObject;

    public override void Start()
    {
        controle.HighlightObjects();
        manager.Bus.Publish(new BeginDragMessage(this));
    }

    public virtual void OnDrag(Gesture pointer)
    {
        var over = pointer.Over?.FindAbove<ISceneDropHandler>();
        if (over != target) target?.OnDragOut(pointer);
        target = over;
        target?.OnDragOver(pointer);
        manager.Cursor?.ToggleHighlight(target?.MayDrop(pointer) == true);
    }

    /// <summary>The pointer has let go.</summary>
    public virtual void OnEndDrag(Gesture pointer)
    {
        released = pointer;
        manager.InputManager.StopInputMode(pointer.Cancelled ? InputModeStop.Cancel : InputModeStop.Commit);
    }

    protected override void CommitInternal() => released?.Over?.FindAbove<ISceneDropHandler>()?.OnDrop(released);

    protected override void CancelInternal() { }

    protected override void CleanUp()
    {
        manager.CancelInput();
        manager.Bus.Publish(new EndDragMessage(this));
    }

    protected sealed override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        if (changed && manager.IsDragging) OnCellChanged(cell);
    }

    /// <summary>It is over another cell of the park now.</summary>
    protected virtual void OnCellChanged(Cell? cell) { }
}
