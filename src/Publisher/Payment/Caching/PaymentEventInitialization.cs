/*
 * Asks for the "events" list of one platform; the class name is its cache key, so renaming
 * abandons what was kept.
 */
using Marvet.Await;

namespace Marvet.Payment.Caching;

/// <summary>Gets the sales.</summary>
public sealed class PaymentEventInitialization(PaymentCache cache, string platform) : InitializationBase<PaymentEvent>(cache)
{
    public override IAwaitable<List<PaymentEvent>> Initialize(PaymentServer server) =>
        GetCachedOrQuery(() => server.GetList<PaymentEvent>("events", platform));
}
