using Marvet.Await;

namespace Marvet.Caching;

/// <summary>Remembers answers that take their time.</summary>
public interface IAsyncCache<TKey, TValue> : ICache<TKey, TValue>
{
    /// <param name="query">Asked only if the answer isn't known; says also how long it holds, if it does.</param>
    IAwaitable<TValue> GetCachedOrQueryAsync(TKey key, Func<TKey, IAwaitable<(TValue Value, ICacheExpiration? Expiration)>> query);
}
