using System.Numerics;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>What the game can ask of a figure.</summary>
public interface IAnimationProvider
{
    event VisualStateChangedHandler? VisualStateChanged;

    void PlayAnimation(string name, AnimationCompleteCallback? onComplete = null, bool immediately = false, bool crossFade = false);

    void SetVisualState(string target, AnimationCompleteCallback? onComplete = null, bool force = false);

    /// <summary>Where the figure stands when an animation begins, seen from the thing that it uses.</summary>
    /// <returns>False if the animation may be played anywhere.</returns>
    bool GetAnimationOrigin(string name, out Vector3 position, out Quaternion rotation);
}
