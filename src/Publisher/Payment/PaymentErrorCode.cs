namespace Marvet.Payment;

/// <summary>Why a purchase has failed.</summary>
public enum PaymentErrorCode
{
    /// <summary>The store is not open yet, or not at all.</summary>
    NotAvailable = 0,

    UnknownPackage = 1,

    /// <summary>One purchase at a time.</summary>
    AlreadyRunning = 2,

    /// <summary>The store says no.</summary>
    Store = 3,

    Connection = 4,

    /// <summary>The payment server says no.</summary>
    Refused = 5,
}
