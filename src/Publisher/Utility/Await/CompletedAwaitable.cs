/*
 * Serves as its own awaiter and is complete from the start, so a continuation runs at once, inside
 * OnCompleted.
 */
namespace Marvet.Await;

/// <summary>A result that is known from the start.</summary>
public readonly struct CompletedAwaitable<T>(T value) : IAwaitable<T>, IAwaiter<T>
{
    public bool IsCompleted => true;

    public IAwaiter<T> GetAwaiter() => this;
    public T GetResult() => value;
    public void OnCompleted(Action? continuation) => continuation?.Invoke();

    IAwaiter IAwaitable.GetAwaiter() => this;
    void IAwaiter.GetResult() { }
}
