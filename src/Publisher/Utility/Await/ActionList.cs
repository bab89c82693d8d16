using System.Runtime.ExceptionServices;
using Marvet.Exceptions;

namespace Marvet.Await;

/// <summary>
/// Callbacks that are all called, even when some of them fail; the failures are reported together afterwards.
/// Copies share their callbacks. What is added during a call is called in it.
/// </summary>
public readonly struct ActionList
{
    internal const string Failed = "Delegates within a ActionList threw exceptions";

    private readonly List<Action>? delegates;

    private ActionList(List<Action> delegates) => this.delegates = delegates;

    public static ActionList operator +(ActionList list, Action? callback)
    {
        if (callback is null) return list;
        var delegates = list.delegates ?? [];
        delegates.Add(callback);
        return new ActionList(delegates);
    }

    public static ActionList operator -(ActionList list, Action? callback)
    {
        if (callback is not null) list.delegates?.Remove(callback);
        return list;
    }

    public void Invoke()
    {
        if (SafeInvoke() is { } failure) ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>Gives the failures back instead of throwing them.</summary>
    public Exception? SafeInvoke()
    {
        if (delegates is null) return null;
        var failures = new ExceptionPool(Failed);
        for (var i = 0; i < delegates.Count; i++)
        {
            try { delegates[i](); }
            catch (Exception failure) { failures.Add(failure); }
        }
        return failures.IntoException();
    }
}

/// <summary>The same for callbacks that are told something.</summary>
public readonly struct ActionList<T>
{
    private readonly List<Action<T>>? delegates;

    private ActionList(List<Action<T>> delegates) => this.delegates = delegates;

    public static ActionList<T> operator +(ActionList<T> list, Action<T>? callback)
    {
        if (callback is null) return list;
        var delegates = list.delegates ?? [];
        delegates.Add(callback);
        return new ActionList<T>(delegates);
    }

    public static ActionList<T> operator -(ActionList<T> list, Action<T>? callback)
    {
        if (callback is not null) list.delegates?.Remove(callback);
        return list;
    }

    public void Invoke(T arg)
    {
        if (SafeInvoke(arg) is { } failure) ExceptionDispatchInfo.Throw(failure);
    }

    /// <summary>Gives the failures back instead of throwing them: an aggregate, even for a single one.</summary>
    public AggregateException? SafeInvoke(T arg)
    {
        if (delegates is null) return null;
        List<Exception>? failures = null;
        for (var i = 0; i < delegates.Count; i++)
        {
            try { delegates[i](arg); }
            catch (Exception failure) { (failures ??= []).Add(failure); }
        }
        return failures is null ? null : new AggregateException(ActionList.Failed, failures);
    }
}
