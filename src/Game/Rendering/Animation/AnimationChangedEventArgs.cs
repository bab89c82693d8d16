namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>A figure does something else.</summary>
public sealed class AnimationChangedEventArgs(AutoAnimationPlaybackItem? old, AutoAnimationPlaybackItem? @new) : EventArgs
{
    public AutoAnimationPlaybackItem? Old => old;
    public AutoAnimationPlaybackItem? New => @new;
}
