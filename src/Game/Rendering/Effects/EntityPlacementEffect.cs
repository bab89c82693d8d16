/*
 * Fits the emitters to what landed: their radius follows its full size, while particle size and
 * number grow with a capped square root.
 */
using System.Numerics;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Something has come down on the ground: particles burst from under its edges.</summary>
public sealed class EntityPlacementEffect(Vector3 position, float objectSize, string name)
    : ParticleVisualEffect(position, new Vector3(0, Height, 0), name)
{
    private const float Height = 0.25f, Largest = 4.5f;

    protected override void Prepare(SceneObject particles)
    {
        // Size 4 doubles both, so a burst of 10 becomes 20; from 4.5 on, growth stays near 2.12.
        var growth = MathF.Sqrt(MathF.Min(objectSize, Largest));
        foreach (var emitter in particles.FindAllBelow<ParticleEmitter>(hidden: true))
        {
            emitter.Radius = objectSize / 2;
            emitter.Size *= growth;
            emitter.Burst = (int)(emitter.Burst * growth);
        }
    }
}
