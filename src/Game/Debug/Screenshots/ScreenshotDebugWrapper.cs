namespace Halvorn.Fennic.Debug.Screenshots;

/// <summary>How one window or popup comes to its picture.</summary>
/// <param name="Type">Its class, which the picture is named after.</param>
/// <param name="Action">Opens it with sample data, or starts a routine. A window that needs no data needs none.</param>
/// <param name="Delay">Seconds until the picture is taken; one if this is not above 0.</param>
/// <param name="Skip">The action takes its own pictures, or none, and closes what it has opened. The run only waits.</param>
public readonly record struct ScreenshotDebugWrapper(Type Type, Action? Action = null, float Delay = 0, bool Skip = false)
{
    /// <summary>The run passes over it.</summary>
    public bool Ignored { get; init; }

    public float Seconds => Delay > 0 ? Delay : 1;
}
