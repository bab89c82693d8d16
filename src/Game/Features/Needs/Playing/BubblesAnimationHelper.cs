using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>Large bubbles hang in a column, with small ones rising through it, until they burst one after the other.</summary>
public class BubblesAnimationHelper : WaterBallAnimationHelper
{
    /// <summary>Seconds from one burst to the next.</summary>
    private const float BurstGap = 0.06f;

    private readonly List<ParticleEmitter> emitters;

    public BubblesAnimationHelper(SceneObject root, float yOffset) : base(root, yOffset)
    {
        emitters = [.. root.FindAllBelow<ParticleEmitter>()];
        UpdatePosition();
    }

    /// <summary>Some of the large ones are still there.</summary>
    public bool IsActive => emitters is [{ Count: > 0 }, ..];

    /// <summary>It begins anew where it is now.</summary>
    public void UpdatePosition()
    {
        foreach (var emitter in emitters)
        {
            emitter.Clear();
            emitter.Emits = true;
            emitter.Play();
        }
    }

    public void Clicked()
    {
        foreach (var emitter in emitters) emitter.Stop();
        if (emitters is not [var large, ..]) return;
        for (var i = 0; i < large.Count; i++) large.Particles[i].Left = i * BurstGap;
    }
}
