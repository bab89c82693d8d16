namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>How far an animation has come that plays by itself.</summary>
public enum AutoAnimationPlaybackState
{
    Loading = 0,
    Ready = 1,
    Playing = 2,
    Done = 3,
}
