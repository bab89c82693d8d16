/*
 * Reads one list through the payment cache: a subclass supplies the query, and GetCachedOrQuery
 * hands it to the cache as the fallback.
 */
using Marvet.Await;
using Marvet.Caching;
using Marvet.Caching.Expiration;
using Marvet.Caching.Extensions;

namespace Marvet.Payment.Caching;

/// <summary>Gets one of the payment server's lists, from the cache if it is there.</summary>
public abstract class InitializationBase<T>(PaymentCache cache)
{
    private static readonly TimeSpan Life = TimeSpan.FromDays(28);

    public abstract IAwaitable<List<T>> Initialize(PaymentServer server);

    protected IAwaitable<List<T>> GetCachedOrQuery(Func<IAwaitable<List<T>>> fetch)
    {
        // The concrete class's name is the key, so two subclasses that both list PaymentPackage
        // keep separate entries.
        var kept = cache.GetCacheFor<T>(GetType().Name);
        var list = kept.GetCachedOrQueryAsync(
            () => fetch().Select(static fetched => (fetched, (ICacheExpiration?)CacheExpiration.AfterDelay(Life))));
        list.Await(kept.Flush);
        return list;
    }
}
