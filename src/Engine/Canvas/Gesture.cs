using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// What one pointer does from coming down to going up. Whoever gets it may hand the rest of it over to another object, in the canvas or
/// in the scene.
/// </summary>
public sealed class Gesture(int pointer)
{
    /// <summary>Seconds between the two parts of a double click.</summary>
    public const double Quick = 0.5;

    /// <summary>0 is the mouse; fingers count from 1. Keys that click have -1.</summary>
    public int Pointer => pointer;

    public PointerButton Button { get; internal set; }

    /// <summary>Pixels from the lower left corner of the window.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where it came down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>How often it came down at this place in quick succession: 2 is a double click.</summary>
    public int Clicks { get; internal set; }

    /// <summary>How far it moved with the last event.</summary>
    public Vector2 Step { get; internal set; }

    /// <summary>What lies topmost under it.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>Who learns that it goes up.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>Who follows it. Another one can take over in the middle of a drag.</summary>
    public SceneObject? Dragged { get; set; }

    /// <summary>What gets the click if it goes up over it again.</summary>
    public SceneObject? Clicked { get; set; }

    /// <summary>It has moved so far that it is no click any more, or was held still long enough.</summary>
    public bool Dragging { get; private set; }

    /// <summary>The system took the pointer away: nothing is clicked or dropped.</summary>
    public bool Cancelled { get; internal set; }

    /// <summary>It went down on something and has not gone up yet.</summary>
    public bool Held { get; internal set; }

    /// <summary>It went down on nothing at all, and does nothing until it goes up.</summary>
    internal bool Elsewhere { get; set; }

    /// <summary>What lay topmost under it when it came down.</summary>
    internal SceneObject? Origin { get; set; }

    /// <summary>What it last came down on to click.</summary>
    internal SceneObject? Meant { get; set; }

    internal double PressTime { get; set; }

    /// <summary>Places on the way of its last step, at most so many pixels apart: a quick hand jumps over whole things.</summary>
    public IEnumerable<Vector2> Trail(float stride)
    {
        var steps = Math.Max(1, (int)(Step.Length() / stride));
        for (var left = steps - 1; left >= 0; left--) yield return Position - Step * left / steps;
    }

    /// <summary>It is a drag from now on, though it may not have moved yet.</summary>
    public void BeginDrag()
    {
        if (!Held || Dragging) return;
        Dragging = true;
        Clicked = null;
        // What was pressed on the way to the dragged thing, such as a button in a list, is let go.
        if (Pressed != Dragged) CallOff(LetGo);
        Dragged.Tell<IDragTarget, Gesture>(this, static (target, gesture) => target.OnBeginDrag(gesture));
    }

    /// <summary>What was pressed and dragged is let go, and the rest belongs to another object.</summary>
    public void HandOver(SceneObject to)
    {
        CallOff(LetGo);
        CallOff(EndDrag);
        (Pressed, Dragged, Clicked) = (to, to, null);
    }

    internal void LetGo()
    {
        Pressed.Tell<IPressTarget, Gesture>(this, static (target, gesture) => target.OnRelease(gesture));
        Pressed = null;
    }

    internal void EndDrag()
    {
        if (Dragging) Dragged.Tell<IDragTarget, Gesture>(this, static (target, gesture) => target.OnEndDrag(gesture));
    }

    internal void End() => (Held, Dragging, Dragged, Clicked, Origin) = (false, false, null, null, null);

    private void CallOff(Action end)
    {
        Cancelled = true;
        end();
        Cancelled = false;
    }
}
