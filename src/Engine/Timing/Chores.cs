using System.Collections.Concurrent;

namespace Halvorn.Engine.Timing;

/// <summary>
/// Work beside the frames, such as pressing models and making sounds. It has threads of its own: on those of the pool, the answers of a
/// server would queue behind it for many seconds.
/// </summary>
public static class Chores
{
    /// <summary>
    /// The option of a program whose frames wait for every chore, as those of a test do. Then nothing is gained by letting them go first.
    /// </summary>
    private const string Awaited = "Halvorn.Engine.Timing.Chores.Awaited";

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);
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
    public static void Then(this Task chore, MainThread mainThread, Action use)
    {
        var place = mainThread.Reserve();
        Await(chore, () => mainThread.Post(use, place));
    }

    /// <summary>Halts a frame for a small chore that it can't go on without. Waiting in any other way might never end.</summary>
    public static T Finish<T>(this Task<T> chore)
    {
        if (chore.IsCompleted || !Workers.Resting) return chore.GetAwaiter().GetResult();
        // Those that wait beside it are done as well, or some would be and some not.
        Workers.Resting = false;
        WaitForAll();
        Workers.Resting = true;
        return chore.GetAwaiter().GetResult();
    }

    /// <summary>
    /// Does something while all others rest: what it asks of them is begun afterwards. Nobody then sees whether they were quick or slow.
    /// </summary>
    public static void RestDuring(Action work)
    {
        WaitForAll();
        Workers.Resting = true;
        try { work(); }
        finally { Workers.Resting = false; }
    }

    public static void WaitForAll()
    {
        if (!SpinWait.SpinUntil(static () => AreDone, Patience))
            throw new TimeoutException($"Other threads are still at work after {Patience}.");
    }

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
        private readonly ManualResetEventSlim working = new(true);

        public Crew()
        {
            for (var i = 0; i < MaximumConcurrencyLevel; i++) new Thread(Work) { Name = nameof(Chores), IsBackground = true }.Start();
        }

        public bool Resting
        {
            get => !working.IsSet;
            set
            {
                if (value) working.Reset();
                else working.Set();
            }
        }

        public override int MaximumConcurrencyLevel => Environment.ProcessorCount;

        protected override void QueueTask(Task task) => waiting.Add(task);

        // A loop that waits for its own parts does them itself if all others are busy.
        protected override bool TryExecuteTaskInline(Task task, bool wasQueued) => TryExecuteTask(task);

        protected override IEnumerable<Task> GetScheduledTasks() => waiting;

        private void Work()
        {
            // Frames come first. Some drivers draw them with threads of their own.
            if (!AppContext.TryGetSwitch(Awaited, out var awaited) || !awaited) Precedence.StepBack();
            foreach (var task in waiting.GetConsumingEnumerable())
            {
                working.Wait();
                TryExecuteTask(task);
            }
        }
    }
}
