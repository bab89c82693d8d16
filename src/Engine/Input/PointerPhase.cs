namespace Halvorn.Engine.Input;

public enum PointerPhase
{
    Down,
    Move,
    Up,

    /// <summary>The system took the pointer away; nothing is clicked or dropped.</summary>
    Cancel,
}
