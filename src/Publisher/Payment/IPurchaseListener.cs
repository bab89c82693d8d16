namespace Marvet.Payment;

/// <summary>Follows the purchases of the <see cref="PaymentService"/>.</summary>
public interface IPurchaseListener
{
    void OnPurchaseInitiated(Purchase purchase);

    /// <summary>The store has been paid. What was bought comes after <see cref="OnPurchaseCompleted"/>.</summary>
    void OnPurchaseSuccess(Purchase purchase);

    void OnPurchaseFailed(Purchase purchase);
    void OnPurchaseCanceled(Purchase purchase);
    void OnPurchaseCompleted(Purchase purchase);
}
