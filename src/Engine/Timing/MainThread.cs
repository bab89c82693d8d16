using System.Collections.Concurrent;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Timing;

/// <summary>Takes work from any thread and does it at the beginning of the next frame.</summary>
public sealed class MainThread
{
    private readonly ConcurrentQueue<Action> work = [];

    public void Post(Action action) => work.Enqueue(action);

    public void Run()
    {
        // What is posted meanwhile waits for the next frame.
        for (var count = work.Count; count > 0 && work.TryDequeue(out var action); count--) World.Guard(action);
    }
}
