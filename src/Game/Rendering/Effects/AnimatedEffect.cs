using System.Numerics;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>A sign in front of the interface that moves by itself and goes when it has finished.</summary>
/// <param name="position">From the middle of the canvas.</param>
/// <param name="name">Of the file in "effects/interface".</param>
public sealed class AnimatedEffect(Vector2 position, string name) : AbstractVisualEffect
{
    protected internal override void Start(EffectManager stage) => Instantiate($"interface/{name}", stage.Overlay.Object, made =>
    {
        made.Transform.LocalPosition = new Vector3(position, 0);
        made.Find<DragHint>()!.Finished += OnDone;
    });
}
