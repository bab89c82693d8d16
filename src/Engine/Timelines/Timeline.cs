using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Timelines;

/// <summary>Plays a scripted scene: all items on its object and below it, each at its time.</summary>
public sealed class Timeline : Component
{
    private readonly List<TimelineItem> waiting = [], running = [];
    private bool begun;

    /// <summary>Seconds since its beginning, without pauses.</summary>
    public float Time { get; private set; }

    public bool Playing { get; private set; }

    /// <summary>The last item has ended.</summary>
    public event Action? Finished;

    /// <summary>Begins, or goes on after a pause.</summary>
    public void Play()
    {
        Playing = true;
        if (begun) return;
        begun = true;
        waiting.AddRange(Object.FindAllBelow<TimelineItem>().OrderBy(static item => item.At));
    }

    /// <summary>Everything stays as it is. An item that pauses holds up all that come after it.</summary>
    public void Pause() => Playing = false;

    /// <summary>Breaks off. The next time it is played it begins anew.</summary>
    public void Stop()
    {
        (Playing, begun, Time) = (false, false, 0);
        waiting.Clear();
        while (running.Count > 0) Leave(running[^1], static item => item.OnStop());
    }

    protected internal override void OnUpdate(float seconds)
    {
        var now = Time + seconds;
        while (Playing)
        {
            var (ending, beginning) = (NextToEnd(now), NextToBegin(now));
            // What begins when another one ends takes over from it.
            if (ending is not null && !(beginning?.At < ending.Until)) End(ending);
            else if (beginning is not null) Begin(beginning);
            else break;
        }
        if (!Playing) return;

        Time = now;
        for (var i = 0; i < running.Count && Playing; i++) World.Guard(static (item, time) => item.OnRun(time - item.At), running[i], Time);
        if (!Playing || waiting.Count + running.Count > 0) return;
        Stop();
        Finished?.Invoke();
    }

    protected internal override void OnDisable() => Stop();

    private TimelineItem? NextToBegin(float now) => waiting.Count > 0 && waiting[0].At <= now ? waiting[0] : null;

    private TimelineItem? NextToEnd(float now)
    {
        TimelineItem? next = null;
        foreach (var item in running)
            if (item.Until <= now && !(next?.Until <= item.Until)) next = item;
        return next;
    }

    private void Begin(TimelineItem item)
    {
        Time = item.At;
        waiting.RemoveAt(0);
        running.Add(item);
        World.Guard(static item => item.OnBegin(), item);
    }

    private void End(TimelineItem item)
    {
        Time = item.Until;
        World.Guard(static item => item.OnRun(item.Duration), item);
        Leave(item, static item => item.OnEnd());
    }

    private void Leave(TimelineItem item, Action<TimelineItem> call)
    {
        if (running.Remove(item)) World.Guard(call, item);
    }
}
