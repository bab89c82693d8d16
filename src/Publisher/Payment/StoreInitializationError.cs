namespace Marvet.Payment;

/// <summary>Why nothing can be bought with real money.</summary>
public enum StoreInitializationError
{
    PurchasingUnavailable = 0,
    NoPackages = 1,
    UnknownApp = 2,
}
