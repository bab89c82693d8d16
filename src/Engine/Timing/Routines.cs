using System.Collections;

namespace Halvorn.Engine.Timing;

/// <summary>All routines that wait, resumed in the order in which they were started.</summary>
public sealed class Routines(Clock clock)
{
    private readonly List<Routine> waiting = [];

    /// <summary>Runs the first step before it returns.</summary>
    /// <param name="host">Who ends it; without one it lives until it is done.</param>
    public Routine Start(IEnumerator steps, object? host = null)
    {
        var routine = new Routine(steps, host);
        routine.Resume(clock, null);
        if (!routine.Done) waiting.Add(routine);
        return routine;
    }

    public void StopAll(object host)
    {
        for (var i = 0; i < waiting.Count; i++)
            if (waiting[i].Host == host) waiting[i].Stop();
    }

    public void Resume() => Resume(null);
    public void ResumeEndOfFrame() => Resume(Wait.EndOfFrame);
    internal void ResumeFixedStep() => Resume(Wait.FixedStep);

    private void Resume(Wait? moment)
    {
        // Those that start meanwhile have had their step for now.
        for (int i = 0, count = waiting.Count; i < count; i++) waiting[i].Resume(clock, moment);
        waiting.RemoveAll(static routine => routine.Done);
    }
}
