using Halvorn.Engine.Rendering.Particles;

namespace Marvet.Extensions;

/// <summary>Whether an effect sends out particles, and how many in a second.</summary>
public static class ParticleEffectExtension
{
    public static void EnableEmission(this ParticleEmitter effect, bool enabled) => effect.Emits = enabled;
    public static float GetEmissionRate(this ParticleEmitter effect) => effect.Rate;
    public static void SetEmissionRate(this ParticleEmitter effect, float emissionRate) => effect.Rate = emissionRate;
}
