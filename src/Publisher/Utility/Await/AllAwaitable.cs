using Marvet.Exceptions;

namespace Marvet.Await;

/// <summary>Ends when the last of its members has ended. Only then it fails, with the failures of all, the earliest first.</summary>
internal sealed class AllAwaitable<TResult> : IAwaitable<TResult>
{
    private readonly Func<TResult> result;
    private readonly BasicAwaiter<TResult> awaiter = new();
    private ExceptionPool exceptionPool;
    private int remaining;

    public AllAwaitable(int members, Func<TResult> result)
    {
        (remaining, this.result) = (members, result);
        if (members == 0) Complete();
    }

    public IAwaiter<TResult> GetAwaiter() => awaiter;

    IAwaiter IAwaitable.GetAwaiter() => awaiter;

    public void MemberCompleted()
    {
        if (--remaining == 0) Complete();
    }

    public void MemberFailed(Exception failure)
    {
        exceptionPool.Add(failure);
        MemberCompleted();
    }

    private void Complete()
    {
        if (exceptionPool.IntoException() is { } failure) awaiter.TryFail(failure);
        else awaiter.TryComplete(result());
    }
}
