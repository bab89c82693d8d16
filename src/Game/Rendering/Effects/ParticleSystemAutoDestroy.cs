using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Takes its object away when the last particle on it or below it is gone.</summary>
public sealed class ParticleSystemAutoDestroy : Component
{
    private int playing;

    /// <summary>Seconds for which it stays after that.</summary>
    public float Delay { get; set; }

    public event Action? Gone;

    protected override void OnStart()
    {
        foreach (var emitter in Object.FindAllBelow<ParticleEmitter>())
        {
            playing++;
            emitter.Ended += CountDown;
        }
    }

    protected override void OnDestroy() => Gone?.Invoke();

    private void CountDown()
    {
        if (--playing > 0) return;
        if (Delay > 0) World.System<Tweens>().Call(this, Delay, Object.Destroy);
        else Object.Destroy();
    }
}
