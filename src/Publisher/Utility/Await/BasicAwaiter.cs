using System.Runtime.ExceptionServices;

namespace Marvet.Await;

/// <summary>An outcome that its owner sets once. It calls those who wait at that moment, in the order in which they came.</summary>
public class BasicAwaiter<T> : IAwaiter<T>
{
    private T? result;
    private ExceptionDispatchInfo? failure;

    public bool IsCompleted { get; private set; }

    private protected ActionList Continuations { get; set; }

    /// <summary>False when there is an outcome already; that one stands.</summary>
    public bool TryComplete(T value) => TryEnd(value, null);

    /// <inheritdoc cref="TryComplete"/>
    public bool TryFail(Exception? error) => TryEnd(default, error);

    public void OnCompleted(Action? continuation) => Continuations += continuation;

    public T GetResult()
    {
        if (!IsCompleted) throw new InvalidOperationException("Attempted to get result before awaitable completed");
        failure?.Throw();
        return result!;
    }

    void IAwaiter.GetResult() => GetResult();

    private bool TryEnd(T? value, Exception? error)
    {
        if (IsCompleted) return false;
        (result, failure, IsCompleted) = (value, error is null ? null : ExceptionDispatchInfo.Capture(error), true);
        Continuations.Invoke();
        return true;
    }
}
