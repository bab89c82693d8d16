using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Lets a click, or any other event of a content file, set off particles.</summary>
public sealed class PointerParticleSystemPlayer : Component
{
    public ParticleEmitter? ParticleSystemToPlay { get; set; }

    [Operation]
    public void PlayParticleSystem() => ParticleSystemToPlay?.Play();
}
