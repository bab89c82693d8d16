namespace Halvorn.Fennic.Rendering.Animation.Config;

/// <summary>What happens during animations.</summary>
public sealed class AnimationEventsConfig
{
    public List<AnimationEventConfig> Events { get; set; } = [];
}
