using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation.Events;

/// <summary>Hears of all that happens during the animations of a figure.</summary>
public interface IAnimationEventListener
{
    void OnAnimationEvent(AnimationEventConfig eventConfig);
}
