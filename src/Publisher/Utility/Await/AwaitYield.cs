using System.Runtime.CompilerServices;
using Halvorn.Engine.Timing;

namespace Marvet.Await;

/// <summary>Holds a routine that yields it until some work has ended. It asks once a frame.</summary>
public class AwaitYield(IAwaiter awaiter) : Wait.Condition(() => awaiter.IsCompleted)
{
    /// <summary>It goes first, since much work is its own awaiter.</summary>
    [OverloadResolutionPriority(1)]
    public AwaitYield(IAwaitable awaitable) : this(awaitable.GetAwaiter()) { }
}

/// <summary>The same for work with a result, which the routine reads when it goes on.</summary>
public sealed class AwaitYield<T>(IAwaiter<T> awaiter) : AwaitYield(awaiter)
{
    private readonly IAwaiter<T> awaiter = awaiter;

    [OverloadResolutionPriority(1)]
    public AwaitYield(IAwaitable<T> awaitable) : this(awaitable.GetAwaiter()) { }

    public T GetResult() => awaiter.GetResult();
}
