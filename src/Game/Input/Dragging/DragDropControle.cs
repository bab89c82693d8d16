namespace Halvorn.Fennic.Input.Dragging;

/// <summary>What dragging a certain kind of thing does.</summary>
public class DragDropControle
{
    /// <summary>The view moves when the pointer comes to the rim of the window.</summary>
    public bool ShouldScrollAtBorder { get; set; } = true;

    public virtual DragDropDragMode CreateInputMode(DragDropManager manager, object draggedObject) => new(manager, draggedObject, this);

    /// <summary>Points at what it can be dropped on.</summary>
    public virtual void HighlightObjects() { }
}
