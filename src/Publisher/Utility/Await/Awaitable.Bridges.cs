using System.Collections;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Marvet.Await;

/// <summary>Between awaitables on one side and game time, routines, downloads and tasks on the other.</summary>
public static partial class Awaitable
{
    /// <summary>Ends after so many seconds of game time.</summary>
    /// <param name="tolerance">It may end earlier or later by less than this, together with others.</param>
    public static IAwaitable Delay(float delay, float tolerance) => AwaitableDelay.Instance.Delay(delay, tolerance);

    /// <summary>A routine that others can wait for and cancel.</summary>
    public static AwaitableRoutine StartAwaitableRoutine(this Component host, IEnumerator routine) => AwaitableRoutine.Start(host, routine);

    /// <summary>Ends with the loading, whether that has brought a bundle or an error.</summary>
    public static IAwaitable AsAwaitable(this BundleLoad load)
    {
        var signal = new ManualSignalAwaitable();
        if (load.Done) signal.Signal();
        else load.Completed += signal.Signal;
        return signal;
    }

    /// <summary>The outcome arrives on this thread, at the beginning of a frame, whatever thread the task ends on.</summary>
    public static IAwaitable<T> AsAwaitable<T>(this Task<T> task)
    {
        var (channel, mainThread) = (new BasicAwaitable<T>(), World.Current.System<MainThread>());
        if (task.IsCompleted) Deliver();
        else
        {
            var place = mainThread.Reserve();
            task.ConfigureAwait(false).GetAwaiter().OnCompleted(() => mainThread.Post(Deliver, place));
        }
        return channel;

        void Deliver()
        {
            if (task.IsCompletedSuccessfully) channel.SetResult(task.Result);
            else channel.SetFailed(task.Exception?.InnerException ?? new TaskCanceledException(task));
        }
    }

    /// <summary>For a routine to yield until the work has ended.</summary>
    public static AwaitYield AsYield(this IAwaitable awaitable) => new(awaitable);

    /// <inheritdoc cref="AsYield(IAwaitable)"/>
    public static AwaitYield<T> AsYield<T>(this IAwaitable<T> awaitable) => new(awaitable);
}
