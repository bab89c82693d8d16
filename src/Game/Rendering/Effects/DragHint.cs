using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>A hand that shows where something is to be dragged, and goes.</summary>
public sealed class DragHint : AnimationEffectAutoDestroy
{
    private const float Grip = 0.3f, Way = 0.9f;

    /// <summary>How far it drags, in canvas units.</summary>
    public Vector2 Distance { get; set; }

    protected override float Play()
    {
        var (element, tweens, from) = (Object.Find<Element>()!, World.System<Tweens>(), Transform.LocalPosition);
        tweens.Start(this, Grip, share => (element.Alpha, element.Zoom) = (share, 1.3f - 0.3f * share)).Ease(Easing.OutQuad);
        tweens.Start(this, Way, share => Transform.LocalPosition = from + new Vector3(Distance * share, 0))
            .Ease(Easing.InOutCubic).After(Grip);
        tweens.Start(this, 1, 0, Grip, alpha => element.Alpha = alpha).After(Grip + Way);
        return Grip + Way + Grip;
    }
}
