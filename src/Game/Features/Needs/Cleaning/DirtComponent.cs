using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Needs.Cleaning;

/// <summary>A piece of dirt, which shrinks with each stroke of the sponge until it is gone.</summary>
public class DirtComponent : Component
{
    /// <summary>Seconds of real time. Strokes that follow faster are one.</summary>
    private const double StrokeTime = 0.5;

    private const float ShrinkTime = 0.3f, Radius = 0.3f;

    private int touchesLeft;
    private double lastTouchTime;

    /// <summary>What shrinks.</summary>
    public SceneObject Dirt = null!;

    public int RequiredTouches { get; set; } = 3;

    public EnclosureNeedCareModule? Enclosure { get; private set; }

    /// <summary>The same dirt as seen on the glass. The two go together, and count as one.</summary>
    public DirtComponent? Twin { get; set; }

    public bool IsGone => touchesLeft <= 0;
    public Bounds Bounds => new(Transform.Position - new Vector3(Radius), Transform.Position + new Vector3(Radius));

    /// <summary>A stroke would count.</summary>
    public bool MayDrop => !IsGone && Enclosure is { IsHandlingNeed: true } && World.Clock.RealTime - lastTouchTime >= StrokeTime;

    /// <summary>It is whole again, also if it has been used before.</summary>
    public void Init(EnclosureNeedCareModule enclosure)
    {
        (Enclosure, Twin, touchesLeft, lastTouchTime) = (enclosure, null, RequiredTouches, double.NegativeInfinity);
        World.System<Tweens>().Cancel(this);
        Dirt.ActiveSelf = true;
        Dirt.Transform.LocalScale = Vector3.One;
    }

    /// <summary>The sponge passes over it.</summary>
    public void OnDragOver()
    {
        if (!MayDrop) return;

        Touched();
        Twin?.Touched();
        var foam = new ParticleVisualEffect(Transform.Position, default, "SpongeFoam");
        ServiceLocator.GetService<IMessageBus>().Publish(new EffectMessage(this, foam));
        if (IsGone) Enclosure!.DirtRemoved(Transform.Position);
        else Sounds.PlaySound(Sounds.CLEAN_ENCLOSURE);
    }

    private void Touched()
    {
        lastTouchTime = World.Clock.RealTime;
        var (from, to) = (Dirt.Transform.LocalScale.X, (float)--touchesLeft / RequiredTouches);
        World.System<Tweens>().Start(this, from, to, ShrinkTime, size => Dirt.Transform.LocalScale = new(size))
            .Ease(IsGone ? Easing.OutQuad : Easing.OutBack).OnDone(() => Dirt.ActiveSelf = !IsGone);
    }
}
