namespace Halvorn.Engine.Logging;

/// <summary>How grave an entry is. Errors and exceptions end the player's session, so recoverable trouble is a warning.</summary>
public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
