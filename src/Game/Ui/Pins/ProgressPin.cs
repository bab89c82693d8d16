using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Shows an <see cref="IPinProgressProvider"/> as a ring around its icon, with the time that is left above it.</summary>
public class ProgressPin : Pin
{
    /// <summary>How much of the ring fills in a second when it moves.</summary>
    private const float Pace = 1;

    /// <summary>Shown when the ring is full.</summary>
    public SceneObject? FinishEffect;

    private IPinProgressProvider? source;
    private PinMarker marker = null!;
    private long secondsShown;

    public override void Init()
    {
        base.Init();
        (source, marker) = ((IPinProgressProvider?)Config.Data, Object.Find<PinMarker>()!);
        (marker.Progress, marker.Left, secondsShown) = (null, null, 0);
        FinishEffect?.ActiveSelf = false;
        OnUpdate(0);
    }

    protected override void OnUpdate(float seconds)
    {
        if (source is null) return;
        var share = source.MaxProgressAmount > 0 ? Math.Clamp((float)source.CurrentProgressAmount / source.MaxProgressAmount, 0, 1) : 0;
        marker.Progress = source.AnimateProgress && marker.Progress is { } now
            ? Math.Clamp(share, now - Pace * seconds, now + Pace * seconds) : share;
        FinishEffect?.ActiveSelf = source.CurrentProgressAmount == source.MaxProgressAmount;

        var left = source.FinishTime?.GetRemainingSeconds() ?? 0;
        if (left == secondsShown) return;
        secondsShown = left;
        marker.Left = left > 0 ? DateUtils.timeSpanString(left) : null;
    }
}
