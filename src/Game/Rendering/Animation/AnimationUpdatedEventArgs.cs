namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>An animation has gone on.</summary>
public sealed class AnimationUpdatedEventArgs : EventArgs
{
    public AutoAnimationPlaybackItem Animation { get; internal set; } = null!;

    /// <summary>From 0 to 1.</summary>
    public float NormalizedTime { get; internal set; }
}
