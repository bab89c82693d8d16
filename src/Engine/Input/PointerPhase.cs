namespace Halvorn.Engine.Input;

/// <summary>What a pointer has just done.</summary>
public enum PointerPhase
{
    Down,
    Move,
    Up,

    /// <summary>The system took the pointer away; nothing is clicked or dropped.</summary>
    Cancel,
}
