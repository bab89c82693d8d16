/*
 * Serves as its own awaiter and is complete from the start; the failure shows only in GetResult.
 */
using System.Runtime.ExceptionServices;

namespace Marvet.Await;

/// <summary>A failure that is known from the start.</summary>
public readonly struct FaultedAwaitable<T>(Exception exception) : IAwaitable<T>, IAwaiter<T>
{
    public bool IsCompleted => true;

    public IAwaiter<T> GetAwaiter() => this;
    public void OnCompleted(Action? continuation) => continuation?.Invoke();

    public T GetResult()
    {
        // Keeps the stack trace that the exception already carries, which a plain throw would
        // reset.
        ExceptionDispatchInfo.Throw(exception);
        return default;
    }

    IAwaiter IAwaitable.GetAwaiter() => this;
    void IAwaiter.GetResult() => GetResult();
}
