using Marvet.Await;

namespace Marvet.Payment.Caching;

/// <summary>Gets the packages that the store sells to everybody.</summary>
public sealed class PaymentPackageInitialization(PaymentCache cache, string platform) : InitializationBase<PaymentPackage>(cache)
{
    public override IAwaitable<List<PaymentPackage>> Initialize(PaymentServer server) =>
        GetCachedOrQuery(() => server.GetList<PaymentPackage>("packages", platform));
}
