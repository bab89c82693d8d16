using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets the game move the figure of an entity.</summary>
public sealed class AnimationModule : IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;

    /// <summary>None as long as nothing is seen of the entity.</summary>
    public AutoAnimationController? Controller { get; set; }

    public void PlayAnimation(string animName, bool abortAnimation) => PlayAnimationWithCallback(animName, null, abortAnimation);

    /// <summary>Without a figure nothing happens, and nobody is called.</summary>
    public void PlayAnimationWithCallback(string animName, AnimationCompleteCallback? animationCompleteCallback, bool abortAnimation)
    {
        if (Controller.Exists()) Controller.PlayAnimation(animName, animationCompleteCallback, abortAnimation);
    }
}
