/*
 * Checks the awaitables by themselves, without a world or a clock: the tests set results, failures
 * and signals by hand, so callbacks run within those calls or within Await. Then, Select and All
 * build new awaitables from others, and ActionList holds callbacks and gathers what they throw.
 * FailureOf reads a result and returns the exception that comes out, so that a test can tell
 * whether it is the very same object.
 */
using Marvet.Await;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class AwaitTests
{
    /// <summary>
    /// An AggregateException appends the messages of its inner exceptions, so there only the
    /// beginning is compared.
    /// </summary>
    private const string WrappedFailures = "Delegates within a ActionList threw exceptions";

    private readonly List<string> calls = [];
    private readonly Exception failure = new("on purpose"), otherFailure = new("once more");

    [Fact]
    public void Setting_a_result_calls_everybody_in_order_even_when_one_fails()
    {
        var awaitable = new BasicAwaitable<int>();
        awaitable.Await(result => calls.Add($"first {result}"));
        awaitable.Await(_ => throw failure);
        ((IAwaitable)awaitable).Await(() => calls.Add("third"));

        // The failing callback does not keep "third" from running. Its exception comes out of
        // SetResult afterwards, wrapped in a plain Exception because it is the only one.
        var thrown = Assert.Throws<Exception>(() => awaitable.SetResult(7));

        Assert.Equal(["first 7", "third"], calls);
        Assert.Equal((WrappedFailures, failure), (thrown.Message, thrown.InnerException));
        Assert.Equal(7, awaitable.GetAwaiter().GetResult());
        // The outcome is final: a later failure is refused and the 7 stays.
        Assert.Throws<InvalidOperationException>(() => awaitable.SetFailed(failure));
        Assert.Equal(7, awaitable.GetAwaiter().GetResult());
    }

    [Fact]
    public async Task What_can_be_awaited_here_can_be_awaited_by_the_language_too()
    {
        var awaitable = new BasicAwaitable<int>();
        // Started before the result is there, so Sum really has to suspend. SetResult(2) resumes
        // it, and 2 + 3 gives 5.
        var sum = Sum();
        awaitable.SetResult(2);
        Assert.Equal(5, await sum);
        Assert.Same(failure, await Assert.ThrowsAsync<Exception>(async () => await new FaultedAwaitable<int>(failure)));

        async Task<int> Sum() => await awaitable + await new CompletedAwaitable<int>(3);
    }

    [Fact]
    public void A_failure_goes_to_the_error_handler_but_not_that_of_the_continuation()
    {
        // Without an error handler the failure is dropped silently; nothing is thrown and the
        // continuation does not run.
        new FaultedAwaitable<int>(failure).Await(() => calls.Add("never"));
        new FaultedAwaitable<int>(failure).Await(() => calls.Add("never"), error => calls.Add(error.Message));
        Assert.Equal(["on purpose"], calls);

        // The error handler answers for the awaitable only. What the continuation throws goes to
        // the caller of Await, here unwrapped.
        var thrown = Assert.Throws<Exception>(() => new CompletedAwaitable<int>(1).Await(_ => throw failure, _ => calls.Add("never")));
        Assert.Same(failure, thrown);
        Assert.Equal("awaitable", Assert.Throws<ArgumentNullException>(() => Awaitable.Await(null!, null!)).ParamName);
    }

    [Fact]
    public void A_second_step_follows_the_first_and_every_failure_reaches_the_end()
    {
        var (first, second) = (new BasicAwaitable<int>(), new BasicAwaitable<string>());
        var whole = first.Then(result => { calls.Add($"{result}"); return second; });
        first.SetResult(1);
        // The whole is complete only when the awaitable returned by the second step is.
        Assert.False(whole.IsCompleted);
        second.SetResult("done");
        Assert.Equal("done", whole.GetResult());
        Assert.Equal(["1"], calls);

        var known = new CompletedAwaitable<int>(1);
        // The first step fails, so the second is not needed. The next lines let the returned
        // awaitable fail, the step throw, and the step return null. Then runs outside the
        // recording in FailureOf, so it must not throw itself but carry each failure in its
        // result.
        Assert.Same(failure, FailureOf(new FaultedAwaitable<int>(failure).Then(_ => second)));
        Assert.Same(failure, FailureOf(known.Then(_ => new FaultedAwaitable<int>(failure))));
        Assert.Same(failure, FailureOf(known.Then<int, int>(_ => throw failure)));
        Assert.IsType<ArgumentNullException>(FailureOf(known.Then<int, int>(_ => null!)));
    }

    [Fact]
    public void A_selected_result_is_reckoned_only_when_it_is_read()
    {
        var selected = new CompletedAwaitable<int>(2).Select(result => { calls.Add("select"); return result * 2; });
        ((IAwaitable)selected).Await(() => calls.Add("plain"));
        // Waiting without a result does not run the selector. It runs when the typed wait reads
        // the value, 2 * 2 = 4.
        Assert.Equal(["plain"], calls);
        selected.Await(result => calls.Add($"{result}"));
        Assert.Equal(["plain", "select", "4"], calls);
        Assert.Same(failure, FailureOf(selected.Select<int, int>(_ => throw failure)));
    }

    [Fact]
    public void All_wait_for_the_last_and_keep_the_order_of_the_members()
    {
        BasicAwaitable<int>[] members = [new(), new(), new()];
        var all = Awaitable.All<int>(members);
        var pair = Awaitable.All(members[0], new CompletedAwaitable<string>("x"));
        // The members end in the order 3, 1, 2, but the results keep their places in the array.
        members[2].SetResult(3);
        members[0].SetResult(1);
        Assert.False(all.GetAwaiter().IsCompleted);
        members[1].SetResult(2);
        Assert.Equal([1, 2, 3], all.GetAwaiter().GetResult());
        Assert.Equal((1, "x"), pair.GetAwaiter().GetResult());
        // With no members there is nothing to wait for, so both forms are complete at once.
        Assert.True(Awaitable.All().GetAwaiter().IsCompleted);
        Assert.Empty(Awaitable.All<int>().GetAwaiter().GetResult());
    }

    [Fact]
    public void All_fail_only_after_the_last_with_all_failures_in_the_order_in_which_they_came()
    {
        BasicAwaitable<int>[] members = [new(), new(), new()];
        var all = Awaitable.All([.. members]);
        members[1].SetFailed(failure);
        members[2].SetFailed(otherFailure);
        // Two failures are known already, but the whole still waits for the last member.
        Assert.False(all.GetAwaiter().IsCompleted);
        members[0].SetResult(0);
        Assert.Equal([failure, otherFailure], Assert.IsType<AggregateException>(FailureOf(all)).InnerExceptions);
        // A single failure is passed on as it is, without an AggregateException around it.
        Assert.Same(failure, FailureOf(Awaitable.All((IAwaitable)members[0], members[1])));
    }

    [Fact]
    public void A_signal_can_be_given_again()
    {
        var signal = new ManualSignalAwaitable();
        // Reading the result before any signal does not throw.
        signal.GetResult();
        signal.OnCompleted(() => calls.Add("first"));
        signal.Signal();
        signal.OnCompleted(() => calls.Add("second"));
        signal.Signal();
        // Callbacks stay registered after a signal, so "first" is called by both and "second" only
        // by the one after it was added.
        Assert.Equal(["first", "first", "second"], calls);
    }

    [Fact]
    public void Action_lists_call_what_is_added_meanwhile_and_report_several_failures_together()
    {
        ActionList list = default;
        // A default list counts as empty: removing what is not in it and adding null change
        // nothing, and SafeInvoke returns null when nothing failed.
        list -= Once;
        list += null;
        Assert.Null(list.SafeInvoke());
        list += Once;
        list += Once;
        list += () => throw failure;
        // Adds to the list while it is being called. The new callback still runs in the same
        // round, which is why otherFailure is among the exceptions.
        list += () => { list += () => throw otherFailure; };
        // Takes away one of the two entries, so "once" appears a single time.
        list -= Once;

        var thrown = Assert.Throws<AggregateException>(list.Invoke);
        Assert.Equal(["once"], calls);
        Assert.StartsWith(WrappedFailures, thrown.Message);
        Assert.Equal([failure, otherFailure], thrown.InnerExceptions);

        ActionList<int> told = default;
        told += number => calls.Add($"{number}");
        told += _ => throw failure;
        // SafeInvoke returns the failures instead of throwing them, and in an AggregateException
        // even when there is just one.
        Assert.Equal([failure], told.SafeInvoke(5)!.InnerExceptions);
        Assert.Equal(["once", "5"], calls);

        void Once() => calls.Add("once");
    }

    private static Exception? FailureOf(IAwaitable awaitable) => Record.Exception(awaitable.GetAwaiter().GetResult);
    /// <summary>
    /// The braces discard the result, so that the call is recorded as an action without a value.
    /// </summary>
    private static Exception? FailureOf<T>(IAwaitable<T> awaitable) => Record.Exception(() => { awaitable.GetAwaiter().GetResult(); });
}
