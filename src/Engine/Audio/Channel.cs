namespace Halvorn.Engine.Audio;

/// <summary>Plays one sound at a time. When it ends early or another one takes its place, it dies away within a moment.</summary>
internal sealed class Channel
{
    private const long One = 1L << 32;

    private readonly Lock gate = new();
    private Tape? tape, next;
    private bool turning, joined;

    /// <summary>Within the page, in parts of <see cref="One"/>.</summary>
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
            lock (gate) return (turning ? next : tape) is not null;
        }
    }

    public void Start(Mixer mixer, Take take, bool loop)
    {
        lock (gate)
        {
            joined = joined || mixer.Join(this);
            Prepare(joined ? Tape.Of(take, loop) : null);
        }
    }

    public void Stop()
    {
        lock (gate) Prepare(null);
    }

    /// <returns>False once it has nothing more to play.</returns>
    public bool AddTo(Span<float> mix)
    {
        lock (gate)
        {
            if (tape is null) Turn();
            if (tape is not null) Add(mix, tape);
            if (turning) Turn();
            return joined = tape is not null;
        }
    }

    private void Prepare(Tape? coming)
    {
        next?.End();
        (next, turning) = (coming, true);
    }

    private void Turn()
    {
        tape?.End();
        (tape, next, turning, place) = (next, null, false, 0);
        // A loop may begin in the middle of a wave.
        (left, right) = tape is { Loops: true } ? (0, 0) : Goal();
    }

    private void Add(Span<float> mix, Tape tape)
    {
        var speed = (long)(Pitch * One);
        var (ready, needed) = (tape.Ready((int)(place >> 32)), (int)(speed * Mixer.Step >> 32) + 2);
        // If the disk is late, the sound dies away in time, and goes on from there as soon as it can.
        if (ready < needed) return;
        var (goalLeft, goalRight) = turning || ready < 2 * needed ? (0, 0) : Goal();
        var (leftStep, rightStep) = ((goalLeft - left) / Mixer.Step, (goalRight - right) / Mixer.Step);
        var samples = tape.Samples;
        for (var i = 0; i < mix.Length; i += 2)
        {
            while (place >= tape.Length * One)
            {
                if (!tape.Turn())
                {
                    tape.End();
                    this.tape = null;
                    return;
                }
                place -= Page.Length * One;
                samples = tape.Samples;
            }
            var here = samples.Slice(2 * (int)(place >> 32), 4);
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
