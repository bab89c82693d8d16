using System.Numerics;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>A sign in front of the interface that moves by itself and goes when it has finished.</summary>
/// <param name="position">From the middle of the canvas.</param>
/// <param name="name">Of the file in "effects/interface".</param>
public sealed class AnimatedEffect(Vector2 position, string name) : AbstractTemplateVisualEffect
{
    /// <summary>It points at things in windows too.</summary>
    public override EffectLayer Layer => EffectLayer.Overlay;

    public override void Start() => Instantiate($"interface/{name}", made =>
    {
        made.Transform.LocalPosition = new Vector3(position, 0);
        made.Find<AnimationEffectAutoDestroy>()!.Finished += OnDone;
    });
}
