using System.Runtime.ExceptionServices;
using Marvet.Pooling;

namespace Marvet.Exceptions;

/// <summary>
/// Collects failures where work must go on after one, and makes one failure of them in the end.
/// Keep it in one place while it holds some: its list is borrowed.
/// </summary>
/// <param name="message">What the failure is to say; without one, a single failure is passed on as it is.</param>
public struct ExceptionPool(string? message) : IDisposable
{
    private List<Exception>? list;
    private ObjectPool<List<Exception>>.PooledObjectHandle listHandle;

    public void Add(Exception failure)
    {
        if (list is null) listHandle = ListPool<Exception>.Instance.GetAuto(0, out list);
        list.Add(failure);
    }

    public void Clear()
    {
        if (list is null) return;
        list = null;
        listHandle.Dispose();
    }

    /// <summary>All that was collected as one failure, or null. It is reported once: the pool is empty afterwards.</summary>
    public Exception? IntoException()
    {
        try
        {
            return (list, string.IsNullOrEmpty(message)) switch
            {
                (null, _) => null,
                ([var failure], true) => failure,
                ([var failure], false) => new Exception(message, failure),
                (_, true) => new AggregateException(list),
                (_, false) => new AggregateException(message, list),
            };
        }
        finally { Clear(); }
    }

    public void MaybeThrowException()
    {
        if (IntoException() is { } failure) ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>Throws what was collected, so that a scope that ends with it reports its failures.</summary>
    public void Dispose() => MaybeThrowException();
}
