using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation.Events;

/// <summary>Tells which event of an animation has come.</summary>
public sealed class AnimationEventEventArgs(AnimationEventConfig eventConfig) : EventArgs
{
    public AnimationEventConfig EventConfig => eventConfig;
}
