using System.Numerics;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Stars in front of the interface where something has become complete.</summary>
/// <param name="position">From the middle of the canvas.</param>
public sealed class CompleteItemEffect(Vector2 position) : AbstractTemplateVisualEffect
{
    public override EffectLayer Layer => EffectLayer.Overlay;

    public override void Start() => Instantiate("interface/CompleteItemEffect", made =>
    {
        made.Transform.LocalPosition = new Vector3(position, 0);
        made.Find<AnimationEffectAutoDestroy>()!.Finished += OnDone;
    });
}
