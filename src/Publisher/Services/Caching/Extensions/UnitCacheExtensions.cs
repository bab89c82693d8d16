using Marvet.Await;
using Marvet.Data;

namespace Marvet.Caching.Extensions;

/// <summary>Caches that have but one thing to remember need no key.</summary>
public static class UnitCacheExtensions
{
    public static IAwaitable<TValue> GetCachedOrQueryAsync<TValue>(
        this IAsyncCache<Unit, TValue> cache, Func<IAwaitable<(TValue Value, ICacheExpiration? Expiration)>> query) =>
        cache.GetCachedOrQueryAsync(Unit.Value, _ => query());
}
