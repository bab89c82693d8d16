namespace Marvet.Await;

/// <summary>For work with nothing to wait for.</summary>
public readonly struct NullAwaitable : IAwaitable, IAwaiter
{
    public bool IsCompleted => true;

    public NullAwaitable GetAwaiter() => this;
    public void GetResult() { }
    public void OnCompleted(Action continuation) => continuation();

    IAwaiter IAwaitable.GetAwaiter() => this;
}
