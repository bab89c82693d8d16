namespace Marvet.Await;

/// <summary>A result seen through a selector, which runs only when somebody reads the result.</summary>
public sealed class Select<TIn, TOut>(IAwaitable<TIn> awaitable, Func<TIn, TOut> selector) : IAwaitable<TOut>, IAwaiter<TOut>
{
    private readonly IAwaiter<TIn> inner = awaitable.GetAwaiter();

    public bool IsCompleted => inner.IsCompleted;

    public IAwaiter<TOut> GetAwaiter() => this;
    public TOut GetResult() => selector(inner.GetResult());
    public void OnCompleted(Action continuation) => inner.OnCompleted(continuation);

    IAwaiter IAwaitable.GetAwaiter() => this;
    void IAwaiter.GetResult() => ((IAwaiter)inner).GetResult();
}
