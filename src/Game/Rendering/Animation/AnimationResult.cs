namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>What has become of something that a figure was asked to do.</summary>
public enum AnimationResult
{
    Success = 0,

    /// <summary>Something else came between.</summary>
    Aborted = 1,

    /// <summary>It can't do that.</summary>
    Failed = 2,
}
