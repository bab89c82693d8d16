namespace Halvorn.Engine.Audio;

/// <summary>Plays one sound at a time. When it ends early or another one takes its place, it dies away within a moment.</summary>
internal sealed class Channel
{
    private const long One = 1L << 32;

    private readonly Lock gate = new();
    private short[]? samples, next;
    private bool loops, nextLoops, turning, joined;

    /// <summary>In parts of <see cref="One"/>.</summary>
    private long place;

    private float left, right;

    public MixerGroup? Group { get; set; }
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public float Pan { get; set; }

    public bool Playing
    {
        get
        {
            lock (gate) return (turning ? next : samples) is not null;
        }
    }

    public void Start(Mixer mixer, short[] samples, bool loop)
    {
        lock (gate)
        {
            joined = joined || mixer.Join(this);
            (next, nextLoops, turning) = (joined ? samples : null, loop, true);
        }
    }

    public void Stop()
    {
        lock (gate) (next, turning) = (null, true);
    }

    /// <returns>False once it has nothing more to play.</returns>
    public bool AddTo(Span<float> mix)
    {
        lock (gate)
        {
            if (samples is null) Turn();
            if (samples is not null) Add(mix, samples);
            if (turning) Turn();
            return joined = samples is not null;
        }
    }

    private void Turn()
    {
        (samples, loops, next, turning, place) = (next, nextLoops, null, false, 0);
        // A loop may begin in the middle of a wave.
        (left, right) = loops ? (0, 0) : Goal();
    }

    private void Add(Span<float> mix, short[] samples)
    {
        var (goalLeft, goalRight) = turning ? (0, 0) : Goal();
        var (leftStep, rightStep) = ((goalLeft - left) / Mixer.Step, (goalRight - right) / Mixer.Step);
        var (speed, length) = ((long)(Pitch * One), samples.Length / 2);
        for (var i = 0; i < mix.Length; i += 2)
        {
            if (place >= length * One)
            {
                if (!loops)
                {
                    this.samples = null;
                    return;
                }
                place -= length * One;
            }
            var at = (int)(place >> 32);
            var after = at + 1 < length ? at + 1 : loops ? 0 : at;
            var share = (uint)place / (float)One;
            mix[i] += left * float.Lerp(samples[2 * at], samples[2 * after], share);
            mix[i + 1] += right * float.Lerp(samples[2 * at + 1], samples[2 * after + 1], share);
            (left, right, place) = (left + leftStep, right + rightStep, place + speed);
        }
        // Exactly, so that no rest of a step adds up.
        (left, right) = (goalLeft, goalRight);
    }

    private (float Left, float Right) Goal()
    {
        var gain = Volume * (Group?.Gain ?? 1) / short.MaxValue;
        return (gain * Math.Min(1, 1 - Pan), gain * Math.Min(1, 1 + Pan));
    }
}
