namespace Marvet.Payment;

/// <summary>Why a purchase has failed.</summary>
public sealed record PaymentError(PaymentErrorCode Code, string Message);
