using Marvet.Await;

namespace Marvet.Payment;

/// <summary>
/// The store in which the player pays. A library that answers on threads of its own hands over its tasks with
/// <see cref="Awaitable.AsAwaitable{T}"/>, which brings the answers to the main thread.
/// </summary>
public interface IStoreAdapter
{
    /// <summary>Fails with the name of a <see cref="StoreInitializationError"/> in its message.</summary>
    IAwaitable Initialize(IReadOnlyList<PaymentPackage> packages);

    /// <summary>How the store writes the price. None if it doesn't sell the package.</summary>
    string? GetPriceString(PaymentPackage package);

    IAwaitable<StoreResult> Buy(PaymentPackage package);

    /// <summary>The goods are on their way, and the store may keep the money.</summary>
    void Confirm(string transactionId);

    /// <summary>What was paid, also in earlier runs, and not confirmed yet.</summary>
    IReadOnlyList<Purchase> GetUnconfirmed();
}
