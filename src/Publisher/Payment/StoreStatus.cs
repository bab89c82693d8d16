namespace Marvet.Payment;

public enum StoreStatus
{
    Payed = 0,
    Canceled = 1,
    Failed = 2,
}
