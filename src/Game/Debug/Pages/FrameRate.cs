using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Counts the frames of each half second.</summary>
internal sealed class FrameRate
{
    public const float Tick = 0.5f;

    private float currentTick;
    private int frameCount;

    /// <summary>Frames in a second, over the last tick.</summary>
    public float Average { get; private set; }

    /// <summary>The same by the last frames alone.</summary>
    public static float Live => World.Current.Clock.SmoothDelta is > 0 and var delta ? 1 / delta : 0;

    public void Count()
    {
        currentTick += World.Current.Clock.RealDelta;
        frameCount++;
        if (currentTick < Tick) return;
        Average = frameCount / Tick;
        (currentTick, frameCount) = (0, 0);
    }
}
