using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation.Events;

public sealed class AnimationEventEventArgs(AnimationEventConfig eventConfig) : EventArgs
{
    public AnimationEventConfig EventConfig => eventConfig;
}
