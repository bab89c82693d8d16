using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Has the clips of a figure.</summary>
public interface IAnimationResourceProvider
{
    /// <summary>The clip can be played at once.</summary>
    bool HasAnimation(AutoAnimationAnimConfig config);

    Clip? GetAnimation(AutoAnimationAnimConfig config);

    /// <summary>Always calls back, now or later.</summary>
    void LoadAnimationAsync(AutoAnimationAnimConfig config, AnimationLoadedCallback onComplete);
}
