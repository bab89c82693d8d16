namespace Marvet.Payment;

/// <summary>A service of the publisher that wants to know what was paid. It hears once of each purchase.</summary>
public interface IPurchaseReport
{
    void AutoSendPurchase(string transactionId, double price, string currencyCode);
}
