using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Input.Arrows;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>The base of the modes that run while something hangs on the pointer.</summary>
public abstract class DragDropInputMode(DragDropManager manager, object draggedObject, DragDropControle controle) : InputMode
{
    public override bool ShouldScrollAtBorder => controle.ShouldScrollAtBorder;

    /// <summary>It goes on when a window or popup opens.</summary>
    public virtual bool OutlivesWindows => false;

    /// <summary>What hangs on the pointer stays in the window, even if the pointer leaves it.</summary>
    public virtual bool PreventOutOfScreen => false;

    public object DraggedObject => draggedObject;

    protected DragDropManager Manager => manager;
    protected DragDropControle Controle => controle;
    protected IMessageBus Bus => manager.Bus;

    public abstract void OnDrag(Gesture pointer);

    /// <summary>The pointer has let go.</summary>
    public abstract void OnEndDrag(Gesture pointer);

    protected void HighlightObjects() => controle.HighlightObjects();

    protected void ClearArrows()
    {
        if (!controle.HighlightsShown) return;
        controle.HighlightsShown = false;
        Bus.Publish(new ShowEntityHighlightArrowsMessage(this));
    }
}
