using Marvet.Await;

namespace Marvet.Payment.Caching;

/// <summary>Gets the packages that are sold on occasions only.</summary>
public sealed class SpecialPackageInitialization(PaymentCache cache, string platform) : InitializationBase<PaymentPackage>(cache)
{
    public override IAwaitable<List<PaymentPackage>> Initialize(PaymentServer server) =>
        GetCachedOrQuery(() => server.GetList<PaymentPackage>("special-packages", platform));
}
