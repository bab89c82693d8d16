namespace Marvet.Await;

/// <summary>Waits for awaitables and combines them. What is complete already is delivered before the call returns.</summary>
public static partial class Awaitable
{
    /// <summary>Calls the continuation at the end, or the error handler; without one, a failure is dropped.</summary>
    public static void Await(this IAwaitable awaitable, Action continuation, Action<Exception>? errorHandler = null)
    {
        ArgumentNullException.ThrowIfNull(awaitable);
        ArgumentNullException.ThrowIfNull(continuation);
        Continue(AwaiterOf(awaitable), static awaiter => { awaiter.GetResult(); return true; }, _ => continuation(), errorHandler);
    }

    /// <inheritdoc cref="Await(IAwaitable, Action, Action{Exception}?)"/>
    public static void Await<T>(this IAwaitable<T> awaitable, Action continuation, Action<Exception>? errorHandler = null)
    {
        ArgumentNullException.ThrowIfNull(awaitable);
        ArgumentNullException.ThrowIfNull(continuation);
        awaitable.Await(_ => continuation(), errorHandler);
    }

    /// <inheritdoc cref="Await(IAwaitable, Action, Action{Exception}?)"/>
    public static void Await<T>(this IAwaitable<T> awaitable, Action<T> continuation, Action<Exception>? errorHandler = null)
    {
        ArgumentNullException.ThrowIfNull(awaitable);
        ArgumentNullException.ThrowIfNull(continuation);
        Continue(AwaiterOf(awaitable), static awaiter => awaiter.GetResult(), continuation, errorHandler);
    }

    /// <summary>A second step after the first. What fails in either, or in choosing the second, fails the whole.</summary>
    public static BasicAwaitable<T> Then<T>(this IAwaitable first, Func<IAwaitable<T>> selector)
    {
        var channel = new BasicAwaitable<T>();
        first.Await(() => Pass(selector, channel), channel.SetFailed);
        return channel;
    }

    /// <inheritdoc cref="Then{T}(IAwaitable, Func{IAwaitable{T}})"/>
    public static BasicAwaitable<TOut> Then<TIn, TOut>(this IAwaitable<TIn> first, Func<TIn, IAwaitable<TOut>> selector)
    {
        var channel = new BasicAwaitable<TOut>();
        first.Await(result => Pass(() => selector(result), channel), channel.SetFailed);
        return channel;
    }

    /// <summary>Another view of the result, reckoned each time the result is read.</summary>
    public static IAwaitable<TOut> Select<TIn, TOut>(this IAwaitable<TIn> awaitable, Func<TIn, TOut> selector) =>
        new Select<TIn, TOut>(awaitable, selector);

    /// <summary>Ends when all have ended, and fails with all their failures.</summary>
    public static IAwaitable All(params IReadOnlyCollection<IAwaitable> awaitables)
    {
        var all = new AllAwaitable<bool>(awaitables.Count, () => true);
        foreach (var member in awaitables) member.Await(all.MemberCompleted, all.MemberFailed);
        return all;
    }

    /// <summary>Ends when all have ended, with their results in the order of the members.</summary>
    public static IAwaitable<IReadOnlyList<T>> All<T>(params IReadOnlyCollection<IAwaitable<T>> awaitables)
    {
        var results = new T[awaitables.Count];
        var all = new AllAwaitable<IReadOnlyList<T>>(results.Length, () => results);
        foreach (var (index, member) in awaitables.Index())
            member.Await(result => { results[index] = result; all.MemberCompleted(); }, all.MemberFailed);
        return all;
    }

    /// <summary>Ends when both have ended, with both results.</summary>
    public static IAwaitable<(T1, T2)> All<T1, T2>(IAwaitable<T1> first, IAwaitable<T2> second)
    {
        (T1, T2) results = default;
        var all = new AllAwaitable<(T1, T2)>(2, () => results);
        first.Await(result => { results.Item1 = result; all.MemberCompleted(); }, all.MemberFailed);
        second.Await(result => { results.Item2 = result; all.MemberCompleted(); }, all.MemberFailed);
        return all;
    }

    private static TAwaiter Checked<TAwaiter>(TAwaiter? awaiter) where TAwaiter : class =>
        awaiter ?? throw new NullReferenceException("The created awaiter must not be null");

    private static IAwaiter AwaiterOf(IAwaitable awaitable) => Checked(awaitable.GetAwaiter());
    private static IAwaiter<T> AwaiterOf<T>(IAwaitable<T> awaitable) => Checked(awaitable.GetAwaiter());

    private static void Continue<TAwaiter, T>(
        TAwaiter awaiter, Func<TAwaiter, T> read, Action<T> continuation, Action<Exception>? errorHandler) where TAwaiter : IAwaiter
    {
        if (awaiter.IsCompleted) Deliver();
        else awaiter.OnCompleted(Deliver);

        // Only reading is guarded: what the continuation throws is for whoever completed the work.
        void Deliver()
        {
            T result;
            try { result = read(awaiter); }
            catch (Exception failure)
            {
                errorHandler?.Invoke(failure);
                return;
            }
            continuation(result);
        }
    }

    private static void Pass<T>(Func<IAwaitable<T>> selector, BasicAwaitable<T> channel)
    {
        IAwaitable<T> second;
        try
        {
            second = selector();
            ArgumentNullException.ThrowIfNull(second, "awaitable");
        }
        catch (Exception failure)
        {
            channel.SetFailed(failure);
            return;
        }
        second.Await(channel.SetResult, channel.SetFailed);
    }
}
