using System.Collections.Concurrent;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Timing;

/// <summary>
/// Takes work from any thread and does it at the beginning of the next frame. What was asked of several threads comes back in the order in
/// which it was asked, as far as it is there: then a run can be repeated.
/// </summary>
public sealed class MainThread
{
    private readonly ConcurrentQueue<(long Place, Action Do)> posted = [];
    private readonly List<(long Place, Action Do)> due = [];
    private long lastPlace;

    public void Post(Action action) => Post(action, Reserve());

    /// <param name="place">One that was reserved when the work was asked for.</param>
    public void Post(Action action, long place) => posted.Enqueue((place, action));

    public long Reserve() => Interlocked.Increment(ref lastPlace);

    public void Run()
    {
        // What is posted meanwhile waits for the next frame.
        while (posted.TryDequeue(out var work)) due.Add(work);
        due.Sort(static (one, other) => one.Place.CompareTo(other.Place));
        foreach (var (_, work) in due) World.Guard(work);
        due.Clear();
    }
}
