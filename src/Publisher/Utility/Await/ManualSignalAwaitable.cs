namespace Marvet.Await;

/// <summary>A signal without a value that can be given again; it then calls everybody again.</summary>
public sealed class ManualSignalAwaitable : IAwaitable, IAwaiter
{
    private event Action? Completed;

    public bool IsCompleted { get; private set; }

    public void Signal()
    {
        IsCompleted = true;
        Completed?.Invoke();
    }

    public IAwaiter GetAwaiter() => this;
    public void GetResult() { }
    public void OnCompleted(Action? continuation) => Completed += continuation;
}
