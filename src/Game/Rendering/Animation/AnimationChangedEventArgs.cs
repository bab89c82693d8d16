namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>A figure does something else.</summary>
public readonly record struct AnimationChangedEventArgs(AutoAnimationPlaybackItem? Old, AutoAnimationPlaybackItem? New);
