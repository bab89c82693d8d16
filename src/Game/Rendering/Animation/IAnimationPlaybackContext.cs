namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Hears what becomes of the animations that it has asked for.</summary>
public interface IAnimationPlaybackContext
{
    void AnimationStarted(AutoAnimationPlaybackItem item);
    void AnimationDone(AutoAnimationPlaybackItem item);
    void AnimationAborted(AutoAnimationPlaybackItem item);
}
