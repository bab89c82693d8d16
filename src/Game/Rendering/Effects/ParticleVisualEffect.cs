using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Particles at a place of the park.</summary>
/// <param name="position">In the world, or from the parent if there is one.</param>
/// <param name="objectSize">Of what it happens to: the particles begin above it.</param>
/// <param name="name">Of the file in "effects".</param>
/// <param name="parent">What the particles go along with.</param>
public class ParticleVisualEffect(Vector3 position, Vector3 objectSize, string name, SceneObject? parent = null) : AbstractVisualEffect
{
    private SceneObject? particles;
    private bool removed;

    /// <param name="position">In the world.</param>
    public void UpdatePosition(Vector3 position) => particles?.Transform.Position = position;

    /// <summary>Takes away what is still to be seen or to come.</summary>
    public void Remove()
    {
        removed = true;
        if (particles is null) OnDone();
        else particles.Destroy();
    }

    protected internal sealed override void Start(EffectManager stage)
    {
        if (removed) return;
        particles = Instantiate(name, parent ?? stage.Object, made =>
        {
            made.Transform.LocalPosition = position + new Vector3(0, objectSize.Y, 0);
            made.Add<ParticleSystemAutoDestroy>().Gone += OnDone;
            Prepare(made);
        });
    }

    protected virtual void Prepare(SceneObject particles) { }
}
