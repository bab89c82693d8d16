namespace Halvorn.Engine.Input;

/// <summary>One thing that the player did: whichever of these is set.</summary>
public readonly record struct InputEvent(PointerEvent? Pointer = null, WheelEvent? Wheel = null, KeyEvent? Key = null, TextEvent? Text = null)
{
    public static implicit operator InputEvent(PointerEvent pointer) => new(Pointer: pointer);
    public static implicit operator InputEvent(WheelEvent wheel) => new(Wheel: wheel);
    public static implicit operator InputEvent(KeyEvent key) => new(Key: key);
    public static implicit operator InputEvent(TextEvent text) => new(Text: text);
}
