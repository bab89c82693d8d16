namespace Marvet.Await;

/// <summary>Work that finishes now or later. Whoever needs its outcome asks for the awaiter.</summary>
public interface IAwaitable
{
    IAwaiter GetAwaiter();
}

/// <summary>Work that finishes with a result.</summary>
public interface IAwaitable<out T> : IAwaitable
{
    new IAwaiter<T> GetAwaiter();
}
