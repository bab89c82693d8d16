using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>A hand that shows where something is to be dragged, and goes.</summary>
public sealed class DragHint : Component
{
    private const float Grip = 0.3f, Way = 0.9f;

    /// <summary>How far it drags, in canvas units.</summary>
    public Vector2 Distance { get; set; }

    public event Action? Finished;

    protected override void OnEnable()
    {
        var (element, tweens, from) = (Object.Find<Element>()!, World.System<Tweens>(), Transform.LocalPosition);
        tweens.Start(this, Grip, share => (element.Alpha, element.Zoom) = (share, 1.3f - 0.3f * share)).Ease(Easing.OutQuad);
        tweens.Start(this, Way, share => Transform.LocalPosition = from + new Vector3(Distance * share, 0))
            .Ease(Easing.InOutCubic).After(Grip);
        tweens.Start(this, 1, 0, Grip, alpha => element.Alpha = alpha).After(Grip + Way).OnDone(Object.Destroy);
    }

    protected override void OnDestroy() => Finished?.Invoke();
}
