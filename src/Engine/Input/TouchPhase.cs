namespace Halvorn.Engine.Input;

/// <summary>How far a touch has come in this frame.</summary>
public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Cancelled,
}
