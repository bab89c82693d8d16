namespace Halvorn.Engine.Tweening;

/// <summary>Tweens that run one after another or side by side. It is put together in the frame in which its tweens are started.</summary>
public sealed class Sequence(Tweens tweens)
{
    private readonly List<Tween> parts = [];
    private double lastStart;
    private Tween? end;

    /// <summary>Seconds from its beginning to the end of its last part.</summary>
    public double Length { get; private set; }

    /// <summary>Runs after all before it.</summary>
    public Sequence Append(Tween part) => Insert(Length, part);

    /// <summary>Runs together with the part before it.</summary>
    public Sequence Join(Tween part) => Insert(lastStart, part);

    public Sequence Insert(double at, Tween part)
    {
        lastStart = at;
        parts.Add(part.After(at));
        return Reach(part.End);
    }

    /// <summary>Takes over a whole sequence that begins at a time of this one.</summary>
    public Sequence Insert(double at, Sequence part)
    {
        foreach (var tween in part.parts) parts.Add(tween.After(at));
        if (part.end is { } done) parts.Add(done.After(at));
        lastStart = at;
        return Reach(at + part.Length);
    }

    public Sequence Append(Sequence part) => Insert(Length, part);

    public Sequence Pause(double seconds) => Reach(Length + seconds);

    /// <summary>Called when the last part has arrived, unless what the first one moves has gone by then.</summary>
    public Sequence OnDone(Action call)
    {
        end ??= tweens.Call(parts.FirstOrDefault()?.Owner, 0, () => { }).After(Length);
        end.OnDone(call);
        return this;
    }

    private Sequence Reach(double time)
    {
        if (time <= Length) return this;
        end?.After(time - Length);
        Length = time;
        return this;
    }
}
