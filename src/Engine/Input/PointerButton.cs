namespace Halvorn.Engine.Input;

/// <summary>The buttons of a mouse. A finger is the left one.</summary>
public enum PointerButton
{
    Left,
    Right,
    Middle,
}
