/*
 * Gives the owner of some work a strict way to end it: SetResult and SetFailed build on the
 * inherited TryComplete and TryFail, but throw on a second outcome instead of returning false. The
 * first outcome stands.
 */
namespace Marvet.Await;

/// <summary>Work whose owner sets the outcome, exactly once.</summary>
public sealed class BasicAwaitable<T> : BasicAwaiter<T>, IAwaitable<T>
{
    /// <summary>Everybody who waits.</summary>
    public ActionList Completed
    {
        get => Continuations;
        set => Continuations = value;
    }

    public void SetResult(T result)
    {
        if (!TryComplete(result)) throw SetAgain();
    }

    public void SetFailed(Exception error)
    {
        if (!TryFail(error)) throw SetAgain();
    }

    public IAwaiter<T> GetAwaiter() => this;

    IAwaiter IAwaitable.GetAwaiter() => this;

    private static InvalidOperationException SetAgain() => new("Attempted to set oneshot result multiple times");
}
