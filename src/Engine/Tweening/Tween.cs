using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Tweening;

/// <summary>A change over time. Started by <see cref="Tweens"/>; how it runs can be told until the end of the frame.</summary>
public sealed class Tween
{
    private readonly Action<float>? step;
    private readonly float seconds;
    private Easing easing;
    private double delay, passed;
    private int times = 1;
    private bool backAndForth, begun;
    private Action? onStart, onDone;

    internal Tween(object? owner, float seconds, Action<float>? step) => (Owner, this.seconds, this.step) = (owner, MathF.Max(0, seconds), step);

    /// <summary>It has arrived or was cancelled.</summary>
    public bool Done { get; private set; }

    internal object? Owner { get; }

    /// <summary>Seconds from its start call to its end.</summary>
    internal double End => delay + (double)seconds * times;

    public Tween Ease(Easing easing)
    {
        this.easing = easing;
        return this;
    }

    public Tween After(double seconds)
    {
        delay += seconds;
        return this;
    }

    /// <param name="times">How often it runs; without it, for ever.</param>
    /// <param name="backAndForth">Each second run goes backwards; otherwise each begins anew.</param>
    public Tween Repeat(int times = int.MaxValue, bool backAndForth = false)
    {
        (this.times, this.backAndForth) = (Math.Max(1, times), backAndForth);
        return this;
    }

    /// <summary>Called once the delay is over, before the first step.</summary>
    public Tween OnStart(Action call)
    {
        onStart += call;
        return this;
    }

    /// <summary>Called when it arrives.</summary>
    public Tween OnDone(Action call)
    {
        onDone += call;
        return this;
    }

    /// <summary>Stops where it is.</summary>
    /// <param name="callDone">What was to happen at the end happens now.</param>
    public void Cancel(bool callDone = false)
    {
        if (Done) return;
        Done = true;
        if (callDone) CallDone();
    }

    /// <returns>Whether it has just arrived.</returns>
    internal bool Advance(double more)
    {
        if (Done) return false;
        if (Owner is SceneObject { Destroyed: true } or Component { Destroyed: true })
        {
            Done = true;
            return false;
        }
        passed += more;
        if (passed < delay) return false;
        if (!begun)
        {
            begun = true;
            if (onStart is not null) World.Guard(onStart);
        }
        var runs = seconds > 0 ? (passed - delay) / seconds : times;
        // Even the shortest change is over in a later frame than it began in, so that nobody is called back during the start call.
        var arrived = runs >= times && more > 0;
        runs = Math.Min(runs, times);
        var run = Math.Min(Math.Floor(runs), times - 1);
        var share = runs - run;
        if (backAndForth && run % 2 == 1) share = 1 - share;
        if (!Done && step is not null) World.Guard(step, (float)easing.At(share));
        if (Done) return false;
        return Done = arrived;
    }

    internal void CallDone()
    {
        if (onDone is not null) World.Guard(onDone);
    }
}
