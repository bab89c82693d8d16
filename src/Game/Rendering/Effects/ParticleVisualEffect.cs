using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Particles at a place of the park.</summary>
/// <param name="position">In the world, or from the parent if there is one.</param>
/// <param name="objectSize">Of what it happens to: the particles begin above it.</param>
/// <param name="name">Of the file in "effects".</param>
/// <param name="parent">What the particles go along with.</param>
public class ParticleVisualEffect(Vector3 position, Vector3 objectSize, string name, SceneObject? parent = null)
    : AbstractTemplateVisualEffect
{
    private SceneObject? particles;
    private bool removed;

    protected string Name => name;
    protected SceneObject? Carrier => parent;

    /// <param name="position">In the world.</param>
    public void UpdatePosition(Vector3 position) => particles?.Transform.Position = position;

    /// <summary>Takes away what is still to be seen or to come.</summary>
    public void Remove()
    {
        removed = true;
        if (particles is null) OnDone();
        else particles.Destroy();
    }

    public sealed override void Start()
    {
        if (removed) return;
        particles = Instantiate(name, made =>
        {
            made.Transform.LocalPosition = position + new Vector3(0, objectSize.Y, 0);
            (made.Find<ParticleSystemAutoDestroy>() ?? made.Add<ParticleSystemAutoDestroy>()).Gone += OnDone;
            Prepare(made);
        }, parent ?? EffectManager.Instance.Object);
    }

    protected virtual void Prepare(SceneObject particles) { }
}
