namespace Marvet.Payment;

/// <summary>One package on its way from the store to the player.</summary>
/// <param name="package">None if there is no such package.</param>
public sealed class Purchase(PaymentPackage? package)
{
    public PaymentPackage? Package => package;

    /// <summary>The store's name for it, from the payment on.</summary>
    public string TransactionId { get; set; } = "";

    /// <summary>With which the payment server asks the store whether it is true.</summary>
    public string Receipt { get; set; } = "";

    public PurchaseState State { get; internal set; }

    /// <summary>Why it has failed, if it has.</summary>
    public PaymentError? Error { get; internal set; }
}
