/*
 * Gathers key and pointer events until Forget starts the next span. Forget drops what is new or
 * over but keeps what is held. InputState feeds the same events to two spans and forgets them at
 * different times, so a press can be old in one and still new in the other.
 */
using System.Numerics;

namespace Halvorn.Engine.Input;

/// <summary>What keys, buttons and fingers did over a span of time: a frame, or the time since the last fixed step.</summary>
internal sealed class InputSpan
{
    private readonly List<Touch> touches = [];
    private Switches keys, buttons;

    public IReadOnlyList<Touch> Touches => touches;
    public ref readonly Switches Keys => ref keys;
    public ref readonly Switches Buttons => ref buttons;

    public void Take(KeyEvent key) => keys.Set((int)key.Key, key.Down);

    public void Take(PointerEvent pointer)
    {
        if (pointer.Pointer > 0) Touch(pointer);
        else if (pointer.Phase is PointerPhase.Down) buttons.Set((int)pointer.Button, true);
        else if (pointer.Phase is PointerPhase.Up or PointerPhase.Cancel) buttons.Set((int)pointer.Button, false);
    }

    /// <summary>The next span begins.</summary>
    public void Forget()
    {
        keys.Forget();
        buttons.Forget();
        // Ended and Cancelled come last in TouchPhase, so this drops both.
        touches.RemoveAll(static touch => touch.Phase >= TouchPhase.Ended);
        for (var i = 0; i < touches.Count; i++) touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };
    }

    private void Touch(PointerEvent pointer)
    {
        // A finger that lifts and lands again within one span gets a second entry; the ended one
        // stays as it is.
        var place = touches.FindIndex(touch => touch.Finger == pointer.Pointer && touch.Phase < TouchPhase.Ended);
        if (pointer.Phase is PointerPhase.Down)
        {
            if (place < 0) touches.Add(new(pointer.Pointer, TouchPhase.Began, pointer.Position, Vector2.Zero));
            return;
        }
        if (place < 0) return;
        var before = touches[place];
        var phase = pointer.Phase switch
        {
            PointerPhase.Up => TouchPhase.Ended,
            PointerPhase.Cancel => TouchPhase.Cancelled,
            // Who looks only now has to see it begin.
            _ => before.Phase is TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved,
        };
        // Moves add up: from x 10 to 14 to 17 gives 4 + 17 - 14 = 7.
        touches[place] = new(pointer.Pointer, phase, pointer.Position, before.Delta + pointer.Position - before.Position);
    }
}
