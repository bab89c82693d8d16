/*
 * Keeps one gesture per pointer and moves it through press, move and release, telling the objects
 * under the pointer at each stage. A press picks who will get the release, the drag and the click;
 * later events go to those picks, which handlers can change on the way through the gesture. Hover
 * runs first in each stage, because the rest reads what it stores as lying under the pointer. The
 * returned bool says whether the canvas or scene took the event.
 */
using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas;

/// <summary>Turns what mouse and fingers do into events for what lies under them: elements of canvases, then things of the scene.</summary>
internal sealed class Pointers(CanvasStage stage)
{
    /// <summary>
    /// A finger's gesture is added at its first event and stays after it lifts, so its last press
    /// can still count towards a double click.
    /// </summary>
    private readonly List<Gesture> gestures = [new(0)];

    /// <returns>Whether there was something that took it.</returns>
    public bool Handle(PointerEvent done)
    {
        var gesture = Of(done.Pointer);
        // Must come before the position is overwritten, since the step is measured from the old
        // one.
        gesture.Step = done.Position - gesture.Position;
        gesture.Position = done.Position;
        // After a press on nothing, each event is refused up to and including the one that ends
        // it, even if the pointer passes over something.
        if (gesture.Elsewhere)
        {
            if (done.Phase is PointerPhase.Up or PointerPhase.Cancel) gesture.Elsewhere = false;
            return false;
        }
        switch (done.Phase)
        {
            case PointerPhase.Down when !gesture.Held: return Press(gesture, done.Button);
            case PointerPhase.Move: return Move(gesture);
            case PointerPhase.Up or PointerPhase.Cancel when gesture.Held && done.Button == gesture.Button:
                Release(gesture, done.Phase is PointerPhase.Cancel);
                return true;
            // A second button going down or up during a press ends here: it is taken but changes
            // nothing.
            default: return gesture.Held;
        }
    }

    public bool Handle(WheelEvent turned)
    {
        var over = stage.Under(turned.Position);
        if (over is null) return false;
        over.Climb<IWheelTarget, Vector2>(turned.Steps, static (target, steps) => target.OnWheel(steps));
        // Taken even if no target used the wheel; it is enough that something lies there.
        return true;
    }

    /// <summary>What lies under the mouse may change without it.</summary>
    public void LookAgain()
    {
        foreach (var gesture in gestures)
        {
            // A lifted finger is nowhere, while the mouse hovers without being held.
            if (gesture.Elsewhere || gesture.Pointer != 0 && !gesture.Held) continue;
            gesture.Step = default;
            Hover(gesture, stage.Under(gesture.Position));
        }
    }

    private Gesture Of(int pointer)
    {
        foreach (var known in gestures)
            if (known.Pointer == pointer) return known;
        var gesture = new Gesture(pointer);
        gestures.Add(gesture);
        return gesture;
    }

    private bool Press(Gesture gesture, PointerButton button)
    {
        Hover(gesture, stage.Under(gesture.Position));
        stage.Focus.Take(gesture.Over);
        if (gesture.Over is null)
        {
            gesture.Elsewhere = true;
            return false;
        }
        (gesture.Held, gesture.Cancelled) = (true, false);
        // Say a press at 10.0 s brings up a new button under the pointer. One at 10.3 s has Clicks
        // 2 but no click target, and leaves PressTime at 10.0. One at 10.6 s is then too late to
        // belong to the first, so it counts as 1 and can click the new button.
        var again = gesture.Button == button && stage.Now - gesture.PressTime < Gesture.Quick
            && Vector2.Distance(gesture.Position, gesture.PressPosition) < stage.Shake;
        gesture.Clicks = again ? gesture.Clicks + 1 : 1;
        (gesture.Button, gesture.PressPosition) = (button, gesture.Position);
        gesture.Pressed = gesture.Over.Nearest<IPressTarget>();
        gesture.Clicked = gesture.Over.Nearest<IClickTarget>();
        // The second half of a double click isn't meant for what the first one has brought under the pointer.
        if (again && gesture.Clicked != gesture.Meant) gesture.Clicked = null;
        else (gesture.Meant, gesture.PressTime) = (gesture.Clicked, stage.Now);
        // Set before OnPress is told, so that a handler calling HandOver has the last word.
        gesture.Dragged = gesture.Over.Nearest<IDragTarget>();
        gesture.Pressed.Tell<IPressTarget, Gesture>(gesture, static (target, gesture) => target.OnPress(gesture));
        for (var at = gesture.Origin = gesture.Over; at is not null; at = at.Parent)
            at.Tell<IPressWatcher, Gesture>(gesture, static (watcher, gesture) => watcher.OnPointerDown(gesture));
        return true;
    }

    private bool Move(Gesture gesture)
    {
        Hover(gesture, stage.Under(gesture.Position));
        if (!gesture.Held) return gesture.Over is not null;
        if (!gesture.Dragging && gesture.Dragged.Exists())
        {
            // The distance counts from where it went down, not from the last event. With a reach
            // of 0 any shift begins the drag, and the same event goes on to OnDrag.
            var reach = gesture.Dragged.Climb<IDragTarget, bool>(true, static (target, _) => target.DragsAtOnce) ? 0 : stage.Shake;
            if (Vector2.Distance(gesture.Position, gesture.PressPosition) > reach) gesture.BeginDrag();
        }
        if (gesture.Dragging) gesture.Dragged.Tell<IDragTarget, Gesture>(gesture, static (target, gesture) => target.OnDrag(gesture));
        return true;
    }

    /// <summary>
    /// A cancelled gesture still gets its release and the end of its drag, but no click and no
    /// drop. The drop comes before the end of the drag, and the picks are cleared last because all
    /// these steps read them.
    /// </summary>
    private void Release(Gesture gesture, bool cancelled)
    {
        gesture.Cancelled = cancelled;
        Hover(gesture, stage.Under(gesture.Position));
        gesture.LetGo();
        for (var at = gesture.Origin; at is not null; at = at.Parent)
            at.Tell<IPressWatcher, Gesture>(gesture, static (watcher, gesture) => watcher.OnPointerUp(gesture));
        // Beginning a drag or handing over has emptied Clicked, so neither ends in a click.
        if (!cancelled && gesture.Clicked is { } clicked && gesture.Over.Nearest<IClickTarget>() == clicked)
            clicked.Tell<IClickTarget, Gesture>(gesture, static (target, gesture) => target.OnClick(gesture));
        if (gesture.Dragging)
        {
            var under = cancelled ? null : gesture.Over.Nearest<IDropTarget>();
            under.Tell<IDropTarget, Gesture>(gesture, static (target, gesture) => target.OnDrop(gesture));
            gesture.EndDrag();
        }
        gesture.End();
        if (gesture.Pointer > 0) Hover(gesture, null);
    }

    /// <summary>Everything from the topmost thing up to the canvas counts as under the pointer.</summary>
    private static void Hover(Gesture gesture, SceneObject? over)
    {
        if (gesture.Over == over) return;
        var left = gesture.Over;
        gesture.Over = over;
        // Only what differs between the two branches is told. From button A to button B in one
        // panel, A is left and B entered, while the panel hears nothing.
        for (var at = left; at is not null && !Within(over, at); at = at.Parent)
            at.Tell<IHoverTarget, Gesture>(gesture, static (target, gesture) => target.OnLeave(gesture));
        for (var at = over; at is not null && !Within(left, at); at = at.Parent)
            at.Tell<IHoverTarget, Gesture>(gesture, static (target, gesture) => target.OnEnter(gesture));
    }

    /// <summary>
    /// A thing counts as within itself; null is within nothing, so leaving for empty space tells
    /// the whole branch.
    /// </summary>
    internal static bool Within(SceneObject? thing, SceneObject above)
    {
        for (; thing is not null; thing = thing.Parent)
            if (thing == above) return true;
        return false;
    }
}
