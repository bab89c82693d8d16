using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>What the server says to something that was paid for.</summary>
public sealed class PaymentResponse
{
    /// <summary>0 if it has taken the price.</summary>
    public int Result { get; set; }

    public PaymentFailure ErrorReason { get; set; }

    public string? Exception { get; set; }

    /// <summary>What the deed itself has brought.</summary>
    public JToken? Data { get; set; }

    public static PaymentResponse Read(JToken? result)
    {
        var response = (result as JObject)?.Read<PaymentResponse>() ?? new();
        response.Data ??= result;
        return response;
    }
}
