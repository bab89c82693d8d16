namespace Halvorn.Engine.Input;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}
