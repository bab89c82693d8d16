using System.Runtime.CompilerServices;

namespace Marvet.Await;

/// <summary>
/// The outcome of work that may still go on. A continuation that comes after the end is not called by everything that can be awaited:
/// ask <see cref="IsCompleted"/> first, as <see cref="Awaitable"/> does.
/// </summary>
public interface IAwaiter : INotifyCompletion
{
    bool IsCompleted { get; }

    /// <summary>Throws what the work failed with.</summary>
    void GetResult();
}

/// <summary>The outcome of work that finishes with a result.</summary>
public interface IAwaiter<out T> : IAwaiter
{
    new T GetResult();
}
