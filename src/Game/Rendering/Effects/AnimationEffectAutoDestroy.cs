using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Plays what its object does, and takes it away when that is over.</summary>
public class AnimationEffectAutoDestroy : Component
{
    /// <summary>In seconds, for an object whose other components move it.</summary>
    public float Length { get; set; } = 1;

    public event Action? Finished;

    /// <returns>How many seconds it takes.</returns>
    protected virtual float Play() => Length;

    protected sealed override void OnEnable() => World.System<Tweens>().Call(this, Play(), Object.Destroy);

    protected sealed override void OnDestroy() => Finished?.Invoke();
}
