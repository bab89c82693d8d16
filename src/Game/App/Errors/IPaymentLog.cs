namespace Halvorn.Fennic.App.Errors;

/// <summary>The publisher's service for payments, which has a log of its own.</summary>
public interface IPaymentLog
{
    /// <summary>The address of the payment server, once it is known.</summary>
    string? MainUrl { get; }

    void ThrowPaymentError(string message);

    void ShowPaymentLog(string log);
}
