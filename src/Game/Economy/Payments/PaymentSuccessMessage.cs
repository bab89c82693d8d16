using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>The server has taken a price.</summary>
public sealed class PaymentSuccessMessage(object sender, BasePaymentRequest request) : MessageBase(sender)
{
    public BasePaymentRequest Request => request;
}
