namespace Halvorn.Engine.Animation;

/// <summary>How the playing of a clip came to its end.</summary>
public enum Ending
{
    /// <summary>It was played as often as asked for.</summary>
    Completed,
    /// <summary>Another clip took its place, or the figure was stopped, hidden or destroyed.</summary>
    Interrupted,
}
