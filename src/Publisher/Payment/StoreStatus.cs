namespace Marvet.Payment;

/// <summary>How a purchase has ended in the store.</summary>
public enum StoreStatus
{
    Payed = 0,
    Canceled = 1,
    Failed = 2,
}
