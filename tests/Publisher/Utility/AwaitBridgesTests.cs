/*
 * Checks how delays, routines, bundle loads and tasks become awaitables, and how a routine can in
 * turn yield an awaitable. The stage moves the clock only when a test asks for a frame, 0.125
 * seconds by default, so it is known in which frame a wait may end. Callbacks and finally blocks
 * write into calls, whose order shows who was told and when.
 */
using System.Collections;
using Halvorn.Engine.Assets;
using Marvet.Await;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class AwaitBridgesTests
{
    private readonly Stage stage = new();
    private readonly List<string> calls = [];

    /// <summary>
    /// With a tolerance of 0.25, ends that lie 0.125 apart are shared in either order, but ends
    /// 0.25 apart are not. Equal ends are shared even with a tolerance of 0.
    /// </summary>
    [Theory]
    [InlineData(2, 2.125, 0.25, true)]
    [InlineData(2.125, 2, 0.25, true)]
    [InlineData(2, 2.25, 0.25, false)]
    [InlineData(2, 2, 0, true)]
    public void Delays_that_end_nearly_together_share_a_signal(float first, float second, float tolerance, bool shared) =>
        Assert.Equal(shared, Awaitable.Delay(first, tolerance) == Awaitable.Delay(second, tolerance));

    [Fact]
    public void The_later_of_two_near_delays_is_shared()
    {
        // Tolerance 0 keeps these two apart. The third delay lies 0.125 from both and must take
        // the later one, so that nobody is woken early.
        var (_, later) = (Awaitable.Delay(10, 0), Awaitable.Delay(10.25f, 0));
        Assert.Same(later, Awaitable.Delay(10.125f, 0.25f));
    }

    [Fact]
    public void A_delay_ends_in_the_frame_after_its_moment_and_a_failing_waiter_is_not_called_again()
    {
        Awaitable.Delay(0.25f, 0).Await(() => { calls.Add("first"); throw new InvalidOperationException("on purpose"); });
        // The new delay of 0 is asked for during delivery and must wait for a later frame instead
        // of joining the running round.
        Awaitable.Delay(0.26f, 0).Await(() => { calls.Add("second"); Awaitable.Delay(0, 0).Await(() => calls.Add("third")); });
        stage.Frames(2);
        // Two frames make exactly 0.25 seconds, yet the first delay has not been delivered; that
        // takes the frame after.
        Assert.Empty(calls);
        stage.Frames(2);
        Assert.Equal(["first", "second"], calls);
        stage.Frames(3);
        Assert.Equal(["first", "second", "third"], calls);
    }

    [Fact]
    public void A_routine_ends_with_its_result_its_failure_or_its_host()
    {
        var host = stage.Host();
        var failure = new Exception("on purpose");
        var finished = host.StartAwaitableRoutine(Steps(null));
        var failed = host.StartAwaitableRoutine(Steps(failure));
        var canceled = host.StartAwaitableRoutine(Steps(null));
        var orphan = host.StartAwaitableRoutine(Forever());
        // This exception belongs to the waiter. GetResult further down must still succeed, so it
        // may not become the routine's failure.
        finished.Await(() => { calls.Add("finished"); throw new InvalidOperationException("not the routine's"); });
        canceled.Await(() => calls.Add("never"), error => calls.Add(error.GetType().Name));

        Assert.True(canceled.TryCancel());
        Assert.False(canceled.TryCancel());
        // No frame has run yet, but "left" is there: the routine was run to its first yield on
        // starting, otherwise disposing it would not enter the finally block.
        Assert.Equal(["left", nameof(OperationCanceledException)], calls);
        stage.Frame();
        Assert.Equal(["left", nameof(OperationCanceledException), "left", "finished", "left"], calls);
        finished.GetResult();
        Assert.Same(failure, Assert.Throws<Exception>(failed.GetResult));

        Assert.False(orphan.IsCompleted);
        host.Destroy();
        Assert.True(orphan.IsCompleted);
        // Losing the host ends the wait with a failure of its own kind, not with the exception of
        // a cancellation.
        Assert.Throws<InvalidOperationException>(orphan.GetResult);

        IEnumerator Steps(Exception? end)
        {
            try
            {
                yield return null;
                if (end is not null) throw end;
            }
            finally { calls.Add("left"); }
        }

        static IEnumerator Forever() { while (true) yield return null; }
    }

    [Fact]
    public void A_failure_within_a_yielded_routine_reaches_who_waits_and_tells_where_it_happened()
    {
        Exception? heard = null;
        AwaitableRoutine.Start(stage.Host(), Outer()).Await(() => calls.Add("never"), error => heard = error);
        stage.Frames(2);
        // The exception has to keep its stack trace on the way out through Outer, or the place of
        // the failure would be lost.
        Assert.Contains(nameof(Inner), heard?.StackTrace);
        Assert.Equal(["left"], calls);

        IEnumerator Outer()
        {
            try { yield return Inner(); }
            finally { calls.Add("left"); }
        }

        static IEnumerator Inner()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Fact]
    public void Who_waits_for_a_bundle_also_hears_of_one_that_cannot_be_had()
    {
        // Nothing is expected to listen on that local port, so the load fails without any outside
        // network.
        var load = stage.World.System<Bundles>().Load("http://127.0.0.1:1/zoo", "zoo", "1");
        // No error handler is given, yet the callback runs: an unreachable bundle counts as
        // completion, and the waiter asks the load itself how it went.
        load.AsAwaitable().Await(() => calls.Add($"{load.Unreachable}"));
        // Loading takes real time that the driven clock knows nothing of, so frames are repeated
        // until it is done, for ten seconds at most.
        Assert.True(SpinWait.SpinUntil(() => { stage.Frame(); return load.Done; }, TimeSpan.FromSeconds(10)));
        Assert.Equal(["True"], calls);
        Assert.True(load.AsAwaitable().GetAwaiter().IsCompleted);
    }

    [Fact]
    public void A_task_that_ends_elsewhere_is_delivered_here()
    {
        var here = Environment.CurrentManagedThreadId;
        var task = new TaskCompletionSource<int>();
        task.Task.AsAwaitable().Await(result => calls.Add($"{result} {Environment.CurrentManagedThreadId == here}"));
        foreach (var ended in new[] { Task.FromException<int>(new Exception("on purpose")), Task.FromCanceled<int>(new(canceled: true)) })
            ended.AsAwaitable().Await(() => calls.Add("never"), error => calls.Add(error.GetType().Name));
        // Tasks that have already ended are reported within Await, without a frame.
        Assert.Equal([nameof(Exception), nameof(TaskCanceledException)], calls);
        var elsewhere = new Thread(() => task.SetResult(5));
        elsewhere.Start();
        elsewhere.Join();
        // Join ensures that the result is set, but it must not be delivered on the other thread;
        // the next frame hands it over on this one.
        Assert.Equal(2, calls.Count);
        stage.Frame();
        Assert.Equal("5 True", calls[^1]);
    }

    [Fact]
    public void A_routine_can_wait_for_work_and_read_its_result()
    {
        var work = new BasicAwaitable<int>();
        stage.Host().StartRoutine(Steps());
        stage.Frame();
        work.SetResult(3);
        // Setting the result does not resume the routine; it goes on in the next frame.
        Assert.Empty(calls);
        stage.Frame();
        Assert.Equal(["3"], calls);

        IEnumerator Steps()
        {
            // Kept in a variable, because the result is read from the same object after the yield.
            var wait = work.AsYield();
            yield return wait;
            calls.Add($"{wait.GetResult()}");
        }
    }
}
