using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A button of the placing bar. It bounces into sight, and leaves the keys to the park.</summary>
public sealed class PlacementButton : IconButton
{
    private const float AppearTime = 0.5f;

    public PlacementButton() => Focusable = false;

    public bool isEnabled
    {
        get => Interactable;
        set => Interactable = value;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Object.CancelTweens();
        Transform.LocalScale = Vector3.Zero;
        Object.TweenScale(Vector3.One, AppearTime).Ease(Easing.OutBounce);
    }
}
