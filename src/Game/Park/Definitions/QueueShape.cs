namespace Halvorn.Fennic.Park.Definitions;

/// <summary>How visitors wait for their turn at a spot.</summary>
public enum QueueShape
{
    /// <summary>They don't: a spot that is taken is passed by.</summary>
    None,
    Line,
    TwoLines,
    Crowd,
}
