using Marvet.Payment.Caching;
using Marvet.Services.Core;

namespace Marvet.Payment;

/// <summary>What the <see cref="PaymentService"/> sells, and who sells it.</summary>
public sealed class PaymentModule : IModule
{
    public IReadOnlyList<PaymentPackage> Packages { get; set; } = [];
    public IReadOnlyList<PaymentPackage> SpecialPackages { get; set; } = [];
    public IReadOnlyList<PaymentEvent> Events { get; set; } = [];
    public PurchaseListeners Listeners { get; } = new();

    /// <summary>Set up before the module is registered, as the store is.</summary>
    public PaymentCache Cache { get; set; } = null!;

    public IStoreAdapter Store { get; set; } = null!;

    public void OnRegister() { }

    public void OnGameInitialized() { }

    public void Dispose() => Cache.Dispose();
}
