using System.Collections;
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Ui.Kit.Dragging;

/// <summary>
/// Lets the player drag what its object stands for, which the <see cref="IDragObjectDataProvider"/> beside it tells. Holding it still picks
/// it up too. In a list it has to be pulled out aside: otherwise the list follows the pointer.
/// A new feature takes this way to drag a thing, whether onto a <see cref="DropHandler{T}"/> or into the park.
/// </summary>
public class DragObject : Component, IPressTarget, IDragTarget
{
    private const float HoldTime = 0.3f, PullOut = 40;

    private IDragObjectDataProvider data = null!;
    private ScrollView? list;
    private Routine? hold;
    private bool refused;

    /// <summary>How far it has to be pulled aside, in canvas units. By default it has to leave a list that goes up and down.</summary>
    public float? ThresholdX { get; set; }

    /// <summary>How far it has to be pulled up or down as well. By default it has to leave a list that goes sideways.</summary>
    public float? ThresholdY { get; set; }

    public virtual void OnPress(Gesture gesture)
    {
        if (Object.FindAbove<ScrollView>() is null && gesture.Button is PointerButton.Left) hold = StartRoutine(Hold(gesture));
    }

    public virtual void OnRelease(Gesture gesture) => StopRoutine(hold);

    public virtual void OnBeginDrag(Gesture gesture)
    {
        // A card in it may have taken the press for itself.
        list = Object.FindAbove<ScrollView>();
        refused = false;
        list?.OnBeginDrag(gesture);
        OnDrag(gesture);
    }

    public virtual void OnDrag(Gesture gesture)
    {
        // Asking may tell the player why not, so it is done once.
        var asks = !refused && gesture.Button is PointerButton.Left && IsPulledOut(gesture);
        if (asks) refused = !data.MayDrag();
        var picksUp = asks && !refused;
        if (!picksUp || !ServiceLocator.GetService<DragDropManager>().DoDragDrop(data, gesture)) list?.OnDrag(gesture);
    }

    public virtual void OnEndDrag(Gesture gesture) => list?.OnEndDrag(gesture);

    protected override void OnCreate()
    {
        data = Object.Find<IDragObjectDataProvider>()
            ?? throw new InvalidOperationException("no IDragObjectDataProvider found on gameObject with DragObject component");
    }

    private bool IsPulledOut(Gesture gesture)
    {
        var way = Vector2.Abs(gesture.Position - gesture.PressPosition) / (Object.Find<Element>()?.Canvas?.Scale ?? 1);
        return way.X >= (ThresholdX ?? (list is { Horizontal: false } ? PullOut : 0))
            && way.Y >= (ThresholdY ?? (list is { Horizontal: true } ? PullOut : 0));
    }

    private IEnumerator Hold(Gesture gesture)
    {
        yield return Wait.Seconds(HoldTime);
        gesture.BeginDrag();
    }
}
