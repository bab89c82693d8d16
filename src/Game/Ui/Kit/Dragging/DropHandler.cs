using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Ui.Kit.Dragging;

/// <summary>
/// Takes things of one class that are dropped onto its object. In a content file, "dropped" names the operation that gets them.
/// </summary>
public abstract class DropHandler<T> : Component, IDropHandler, IChoice where T : class
{
    private T? last;

    public event Action? Dropped;

    /// <summary>Hidden while something hangs over the place that could be dropped.</summary>
    public SceneObject? HideImageOnDrag { get; set; }

    /// <summary>Shown instead.</summary>
    public SceneObject? DragDropHighlighting { get; set; }

    /// <summary>Shown as long as the player drags something that could be dropped here.</summary>
    public SceneObject? DragStartedHighlighting { get; set; }

    event Action? IChoice.Changed { add => Dropped += value; remove => Dropped -= value; }

    object IChoice.Value => last!;

    private static T? Item => DragDropManager.ItemBeingDragged as T;

    public bool CheckDrop() => Item is { } item && MayDrop(item);

    public void Drop()
    {
        if (Item is { } item) InternalDrop(item);
        Highlight(false);
    }

    public void PointerEntered(Gesture pointer) => Highlight(Item is not null);

    public void PointerExited(Gesture pointer) => Highlight(false);

    public void DragStarted() => DragStartedHighlighting?.ActiveSelf = CheckDrop();

    public void DragStopped() => DragStartedHighlighting?.ActiveSelf = false;

    protected virtual bool MayDrop(T item) => true;

    protected virtual void InternalDrop(T item)
    {
        last = item;
        Dropped?.Invoke();
    }

    protected override void OnCreate()
    {
        (Object.Find<DropManager>() ?? Object.Add<DropManager>()).RegisterDropHandler(this);
        Highlight(false);
        DragStopped();
    }

    private void Highlight(bool on)
    {
        DragDropHighlighting?.ActiveSelf = on;
        HideImageOnDrag?.ActiveSelf = !on;
    }
}
