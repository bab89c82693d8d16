using Halvorn.Engine.Timing;

namespace Marvet.Await;

/// <summary>Holds a routine that yields it until some work has ended. It asks once a frame.</summary>
public class AwaitYield(IAwaiter awaiter) : Wait.Condition(() => awaiter.IsCompleted);

/// <summary>The same for work with a result, which the routine reads when it goes on.</summary>
public sealed class AwaitYield<T>(IAwaiter<T> awaiter) : AwaitYield(awaiter)
{
    private readonly IAwaiter<T> awaiter = awaiter;

    public T GetResult() => awaiter.GetResult();
}
