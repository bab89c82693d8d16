using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Takes its object away when the last particle on it or below it is gone.</summary>
public sealed class ParticleSystemAutoDestroy : Component
{
    private int playing;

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
        if (--playing == 0) Object.Destroy();
    }
}
