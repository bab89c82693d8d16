namespace Halvorn.Engine.Audio;

/// <summary>Plays one sound at a time. When it ends early or another one takes its place, it dies away within a moment.</summary>
internal sealed class Channel
{
    private const long One = 1L << 32;

    private readonly Lock gate = new();
    private Take? take, next;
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
            lock (gate) return (turning ? next : take) is not null;
        }
    }

    public void Start(Mixer mixer, Take take, bool loop)
    {
        lock (gate)
        {
            joined = joined || mixer.Join(this);
            (next, nextLoops, turning) = (joined ? take : null, loop, true);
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
            if (take is null) Turn();
            if (take is not null) Add(mix, take);
            if (turning) Turn();
            return joined = take is not null;
        }
    }

    private void Turn()
    {
        (take, loops, next, turning, place) = (next, nextLoops, null, false, 0);
        // A loop may begin in the middle of a wave.
        (left, right) = loops ? (0, 0) : Goal();
    }

    private void Add(Span<float> mix, Take take)
    {
        var (goalLeft, goalRight) = turning ? (0, 0) : Goal();
        var (leftStep, rightStep) = ((goalLeft - left) / Mixer.Step, (goalRight - right) / Mixer.Step);
        var speed = (long)(Pitch * One);
        Span<short> room = stackalloc short[2 * (Mixer.Step + 2)];
        scoped ReadOnlySpan<short> samples = [];
        var first = 0;
        for (var i = 0; i < mix.Length; i += 2)
        {
            if (place >= take.Length * One)
            {
                if (!loops)
                {
                    this.take = null;
                    return;
                }
                place -= take.Length * One;
            }
            var at = (int)(place >> 32);
            if (at < first || 2 * (at - first) + 4 > samples.Length)
            {
                samples = take.From(at, room);
                first = at;
            }
            var here = samples.Slice(2 * (at - first), 4);
            var share = (uint)place / (float)One;
            mix[i] += left * float.Lerp(here[0], here[2], share);
            mix[i + 1] += right * float.Lerp(here[1], here[3], share);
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
