using Halvorn.Engine.Canvas;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Lets an element swell up when it appears and shrink away when it goes, by itself after a while if it is to.</summary>
public sealed class AppearingEffects : ScaleToEffect
{
    private Tween? departure;
    private Action? depart, vanish;
    private bool doomed;

    public float PopInTime { get; set; } = 2;
    public float PopOutTime { get; set; } = 1;

    /// <summary>What leaves by itself is gone for good; otherwise it is only switched off.</summary>
    public bool DestroyAfterwards { get; set; } = true;

    /// <summary>Called when it has gone.</summary>
    public Action<AppearingEffects>? DisappearedDelegate { get; set; }

    /// <summary>Seconds from its appearance until it leaves by itself; it stays unless this is above 0.</summary>
    public float AppeareanceTimeLimit { get; set; } = -1;

    public bool IsClosing { get; private set; }

    private Element Element => Object.Find<Element>()!;

    /// <summary>Nothing of it is seen until it pops in.</summary>
    public void Init() => Scale(0);

    public void PopIn(bool animate)
    {
        Element.Interactable = Element.BlocksPointer = true;
        Object.ActiveSelf = true;
        Stop();
        if (AppeareanceTimeLimit > 0)
            departure = World.System<Tweens>().Call(this, AppeareanceTimeLimit, depart ??= () => PopOut(DestroyAfterwards));
        (StartScale, TargetScale, TweenComplete) = (0, 1, null);
        if (animate) Run(PopInTime, Easing.OutElastic);
        else Scale(1);
    }

    /// <summary>What is out of sight anyway is gone at once.</summary>
    public void PopOut(bool destroyAfterwards)
    {
        Stop();
        Element.BlocksPointer = false;
        IsClosing = true;
        (StartScale, TargetScale, TweenComplete, doomed) = (1, 0, vanish ??= Vanish, destroyAfterwards);
        if (Object.Active) Run(PopOutTime, Easing.InElastic);
        else Vanish();
    }

    /// <summary>It stays as it is, and doesn't leave by itself.</summary>
    public void Stop()
    {
        IsClosing = false;
        departure?.Cancel();
        Cancel();
    }

    private void Vanish()
    {
        IsClosing = false;
        if (doomed) Object.Destroy();
        else Object.ActiveSelf = false;
        DisappearedDelegate?.Invoke(this);
    }
}
