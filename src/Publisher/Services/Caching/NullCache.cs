using Marvet.Await;

namespace Marvet.Caching;

/// <summary>Remembers nothing: for when there is no place to keep anything.</summary>
public sealed class NullCache<TKey, TValue> : IAsyncCache<TKey, TValue>
{
    public IAwaitable<TValue> GetCachedOrQueryAsync(TKey key, Func<TKey, IAwaitable<(TValue Value, ICacheExpiration? Expiration)>> query) =>
        query(key).Select(static answer => answer.Value);

    public void Flush() { }
}
