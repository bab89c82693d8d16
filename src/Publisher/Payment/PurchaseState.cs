namespace Marvet.Payment;

/// <summary>How far a purchase has come.</summary>
public enum PurchaseState
{
    Initiated = 0,

    /// <summary>The store has been paid.</summary>
    Success = 1,

    /// <summary>The payment server has confirmed it, and the goods are on their way.</summary>
    Completed = 2,

    Canceled = 3,
    Failed = 4,
}
