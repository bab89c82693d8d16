namespace Marvet.Packages.MaterialAnimations;

/// <summary>How an animation goes on behind its end.</summary>
public enum AnimationType
{
    Loop = 0,

    /// <summary>Back and forth.</summary>
    Ping = 1,
    Once = 2,
}
