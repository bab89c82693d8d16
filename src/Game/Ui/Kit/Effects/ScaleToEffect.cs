using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Halvorn.Fennic.Ui.Kit.Effects;

/// <summary>Lets an element grow or shrink from one size to another.</summary>
public class ScaleToEffect : Component
{
    private Tween? change;
    private Action<float>? step;
    private Action? end;

    public float StartScale { get; set; }
    public float TargetScale { get; set; } = 1;

    /// <summary>Called once, when the next run has come to its end.</summary>
    public Action? TweenComplete { get; set; }

    /// <param name="time">In seconds.</param>
    public void Run(float time, Easing easing)
    {
        Cancel();
        Scale(StartScale);
        change = World.System<Tweens>().Start(this, time, step ??= Step).Ease(easing).OnDone(end ??= End);
    }

    protected void Cancel() => change?.Cancel();

    protected void Scale(float size) => Transform.LocalScale = new Vector3(size, size, 1);

    private void Step(float share) => Scale(float.Lerp(StartScale, TargetScale, share));

    private void End()
    {
        var call = TweenComplete;
        TweenComplete = null;
        call?.Invoke();
    }
}
