using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;

namespace Marvet.Packages.MaterialAnimations;

/// <summary>Runs along a curve and hands each value on.</summary>
public abstract class BaseAnimator : Component
{
    private float currentTimer;
    private bool animationFinished;

    /// <summary>The curve has reached its end for the first time.</summary>
    public event Action? EventAnimationFinished;

    /// <summary>From time 0 to 1.</summary>
    public Curve Curve { get; set; } = Curve.Straight((0, 0), (1, 1));

    /// <summary>Seconds from end to end.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>The property that changes.</summary>
    public string Value { get; set; } = "";

    /// <summary>Starts somewhere on its way, so that equal things don't move alike.</summary>
    public bool StartRandom { get; set; }

    public AnimationType TypeOfAnimation { get; set; }
    public bool PlayInverse { get; set; }

    public void Reset() => (animationFinished, currentTimer) = (false, 0);

    protected abstract void Sample(float sample);

    protected override void OnCreate()
    {
        if (StartRandom) currentTimer = Duration * Dice.Shared.NextSingle();
        Sample(PlayInverse ? 1 : 0);
    }

    protected override void OnUpdate(float seconds)
    {
        var sample = GetSample();
        Sample(sample);
        currentTimer += seconds;
        if (animationFinished || (PlayInverse ? sample > 0 : sample < 1)) return;
        animationFinished = true;
        EventAnimationFinished?.Invoke();
    }

    protected virtual float GetSample()
    {
        if (Duration == 0) return 0;
        float time;
        switch (TypeOfAnimation)
        {
            case AnimationType.Once:
                time = Math.Clamp(currentTimer / Duration, 0, 1);
                break;
            case AnimationType.Ping:
                currentTimer %= 2 * Duration;
                time = currentTimer < Duration ? currentTimer / Duration : 2 - currentTimer / Duration;
                break;
            case AnimationType.Loop:
                currentTimer %= Duration;
                time = currentTimer / Duration;
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(TypeOfAnimation), TypeOfAnimation, null);
        }
        return Curve.At(PlayInverse ? 1 - time : time);
    }
}
