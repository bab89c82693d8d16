namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Called once for whatever a figure was asked to do.</summary>
public delegate void AnimationCompleteCallback(AnimationResult result);
