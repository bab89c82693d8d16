namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>A figure is in another state.</summary>
public delegate void VisualStateChangedHandler(AutoAnimationController sender, string newState);
