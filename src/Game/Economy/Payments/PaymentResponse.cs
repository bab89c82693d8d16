using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>What the server says to something that was paid for.</summary>
public sealed class PaymentResponse
{
    /// <summary>0 if it has taken the price.</summary>
    [JsonProperty("result")]
    public int Result { get; set; }

    [JsonProperty("error_reason")]
    public PaymentFailure ErrorReason { get; set; }

    [JsonProperty("exception")]
    public string? Exception { get; set; }

    /// <summary>What the deed itself has brought.</summary>
    [JsonProperty("data")]
    public JToken? Data { get; set; }

    public static PaymentResponse Read(JToken? result)
    {
        var response = (result as JObject)?.ToObject<PaymentResponse>() ?? new();
        response.Data ??= result;
        return response;
    }
}
