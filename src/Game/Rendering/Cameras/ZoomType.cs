namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>How the camera is to change its distance.</summary>
public enum ZoomType
{
    IN = 0,
    OUT = 1,

    /// <summary>To a certain distance.</summary>
    FIXED = 2,

    /// <summary>Back to where it was before it was sent to a certain distance.</summary>
    REVERT = 3,
}
