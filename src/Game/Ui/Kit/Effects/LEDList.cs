using Halvorn.Core.Util;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>A running light: each emitter that has ended flares up at the next of some places, which come in a random order.</summary>
public sealed class LEDList : Component
{
    private int counter;

    public List<SceneObject> Positions { get; private set; } = [];
    public List<ParticleEmitter> ParticleSystems { get; } = [];

    protected override void OnStart()
    {
        Positions = [.. Positions.Randomized()];
        if (Positions.Count > 0) NextLED();
    }

    protected override void OnUpdate(float seconds)
    {
        if (Positions.Count == 0) return;
        foreach (var emitter in ParticleSystems)
        {
            if (emitter.Playing) continue;
            emitter.Transform.LocalPosition = NextLED().Transform.LocalPosition;
            emitter.Play();
        }
    }

    private SceneObject NextLED() => Positions[counter = (counter + 1) % Positions.Count];
}
