using System.Collections;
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
/// </summary>
public sealed class DragObject : Component, IPressTarget, IDragTarget
{
    private const float HoldTime = 0.3f, PullOut = 40;

    private IDragObjectDataProvider data = null!;
    private ScrollView? list;
    private Routine? hold;

    public void OnPress(Gesture gesture)
    {
        list = Object.FindAbove<ScrollView>();
        if (list is null && gesture.Button is PointerButton.Left) hold = StartRoutine(Hold(gesture));
    }

    public void OnRelease(Gesture gesture) => StopRoutine(hold);

    public void OnBeginDrag(Gesture gesture)
    {
        list?.OnBeginDrag(gesture);
        OnDrag(gesture);
    }

    public void OnDrag(Gesture gesture)
    {
        var picksUp = gesture.Button is PointerButton.Left && data.MayDrag && IsPulledOut(gesture);
        if (!picksUp || !ServiceLocator.GetService<DragDropManager>().DoDragDrop(data, gesture)) list?.OnDrag(gesture);
    }

    public void OnEndDrag(Gesture gesture) => list?.OnEndDrag(gesture);

    protected override void OnCreate()
    {
        data = Object.Find<IDragObjectDataProvider>()
            ?? throw new InvalidOperationException("no IDragObjectDataProvider found on gameObject with DragObject component");
    }

    private bool IsPulledOut(Gesture gesture)
    {
        if (list is null) return true;
        var way = (gesture.Position - gesture.PressPosition) / (list.Canvas?.Scale ?? 1);
        return MathF.Abs(list.Horizontal ? way.Y : way.X) > PullOut;
    }

    private IEnumerator Hold(Gesture gesture)
    {
        yield return Wait.Seconds(HoldTime);
        gesture.BeginDrag();
    }
}
