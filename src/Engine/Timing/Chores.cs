using System.Collections.Concurrent;

namespace Halvorn.Engine.Timing;

/// <summary>
/// Work beside the frames, such as pressing models and making sounds. It has threads of its own: on those of the pool, the answers of a
/// server would queue behind it for many seconds.
/// </summary>
public static class Chores
{
    private static readonly Crew Workers = new();
    private static int underway;

    /// <summary>For a loop that is spread over the same threads.</summary>
    public static ParallelOptions Spread { get; } = new() { TaskScheduler = Workers };

    public static bool AreDone => Volatile.Read(ref underway) == 0;

    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public static Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    public static Task<T> Run<T>(Func<Task<T>> work)
    {
        var chore = Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.HideScheduler, Workers).Unwrap();
        Await(chore);
        return chore;
    }

    /// <summary>Brings what others have made to the main thread. Until it is on its way, the chores are not done.</summary>
    public static void Then(this Task chore, MainThread mainThread, Action use) => Await(chore, () => mainThread.Post(use));

    private static void Await(Task chore, Action? then = null)
    {
        Interlocked.Increment(ref underway);
        chore.ContinueWith(_ =>
        {
            then?.Invoke();
            Interlocked.Decrement(ref underway);
        }, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }

    private sealed class Crew : TaskScheduler
    {
        private readonly BlockingCollection<Task> waiting = [];

        public Crew()
        {
            for (var i = 0; i < MaximumConcurrencyLevel; i++) new Thread(Work) { Name = nameof(Chores), IsBackground = true }.Start();
        }

        public override int MaximumConcurrencyLevel => Environment.ProcessorCount;

        protected override void QueueTask(Task task) => waiting.Add(task);

        // A loop that waits for its own parts does them itself if all others are busy.
        protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => TryExecuteTask(task);

        protected override IEnumerable<Task> GetScheduledTasks() => waiting;

        private void Work()
        {
            foreach (var task in waiting.GetConsumingEnumerable()) TryExecuteTask(task);
        }
    }
}
