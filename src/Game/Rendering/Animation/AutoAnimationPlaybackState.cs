namespace Halvorn.Fennic.Rendering.Animation;

public enum AutoAnimationPlaybackState
{
    Loading = 0,
    Ready = 1,
    Playing = 2,
    Done = 3,
}
