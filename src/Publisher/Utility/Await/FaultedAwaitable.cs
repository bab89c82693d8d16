namespace Marvet.Await;

/// <summary>A failure that is known from the start.</summary>
public readonly struct FaultedAwaitable<T>(Exception exception) : IAwaitable<T>, IAwaiter<T>
{
    public bool IsCompleted => true;

    public IAwaiter<T> GetAwaiter() => this;
    public T GetResult() => throw exception;
    public void OnCompleted(Action? continuation) => continuation?.Invoke();

    IAwaiter IAwaitable.GetAwaiter() => this;
    void IAwaiter.GetResult() => GetResult();
}
