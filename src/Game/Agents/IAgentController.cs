using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents;

/// <summary>The figure of an agent, as its jobs see it.</summary>
public interface IAgentController
{
    GameEntity Entity { get; set; }

    /// <summary>From its first frame on.</summary>
    bool Initialized { get; }

    /// <summary>Its transform says where the figure is and where it faces.</summary>
    AutoAnimationController AAC { get; }

    Animator Animator { get; }

    void PlaySpecialAnimation(string animationName, AnimationCompleteCallback? callback, bool immediately, bool crossFade);
    void SetVisualState(string visualState, AnimationCompleteCallback? callback);
    void AbortCurrentAnimation(float fadeTime);

    /// <summary>Faces a point at once.</summary>
    void LookAt(Vector3 target);

    /// <summary>Turns to a point over several frames.</summary>
    /// <param name="callback">Called when it faces the point, or when another turn takes the place of this one.</param>
    void LookAt(Vector3 target, Action? callback);

    /// <summary>Gives up a turn where it is. Nobody is called.</summary>
    void StopTurning();
}
