using System.Collections;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Marvet.Data;

namespace Marvet.Await;

/// <summary>A routine of the engine that others can wait for and cancel.</summary>
public sealed class AwaitableRoutine : IAwaitable, IAwaiter
{
    private readonly BasicAwaiter<Unit> outcome = new();
    private readonly Routine routine;

    public AwaitableRoutine(Component host, IEnumerator steps) => routine = host.StartRoutine(Observe(steps.Flattened()));

    /// <summary>Also true when the routine ended together with its host; there is no result then, and nobody is called.</summary>
    public bool IsCompleted => outcome.IsCompleted || routine.Done;

    public static AwaitableRoutine Start(Component host, IEnumerator routine) => new(host, routine);

    /// <summary>False when it has ended already.</summary>
    public bool TryCancel()
    {
        if (IsCompleted) return false;
        routine.Stop();
        return outcome.TryFail(new OperationCanceledException());
    }

    public IAwaiter GetAwaiter() => this;
    public void GetResult() => outcome.GetResult();
    public void OnCompleted(Action? continuation) => outcome.OnCompleted(continuation);

    private IEnumerator Observe(IEnumerator steps)
    {
        using var leaving = steps as IDisposable;
        Exception? failure = null;
        while (Advance()) yield return steps.Current;
        // Outside the guard: what those who wait fail with is not a failure of the routine.
        if (failure is null) outcome.TryComplete(Unit.Value);
        else outcome.TryFail(failure);

        bool Advance()
        {
            try { return steps.MoveNext(); }
            catch (Exception error)
            {
                failure = error;
                return false;
            }
        }
    }
}
