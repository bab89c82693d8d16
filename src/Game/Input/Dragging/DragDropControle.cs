using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Input.Dragging;

/// <summary>What dragging a certain kind of thing does.</summary>
public class DragDropControle
{
    /// <summary>The view moves when the pointer comes to the rim of the window.</summary>
    public bool ShouldScrollAtBorder { get; set; } = true;

    /// <summary>It has asked for arrows, which the end of the drag takes away.</summary>
    public bool HighlightsShown { get; set; }

    /// <summary>Of the park on the screen.</summary>
    protected static IEntityManager EntityManager => ServiceLocator.GetService<IInstanceManager>().Current.EntityManager;

    public virtual DragDropInputMode CreateInputMode(DragDropManager manager, object draggedObject) =>
        new DragDropDragMode(manager, draggedObject, this);

    /// <summary>Makes what hangs on the pointer.</summary>
    public virtual DragDropCursor CreateCursor() => new();

    /// <summary>Points at what it can be dropped on.</summary>
    public virtual void HighlightObjects() { }
}
