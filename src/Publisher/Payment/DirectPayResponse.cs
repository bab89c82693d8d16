using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>What the payment server says to a purchase that the store has been paid for.</summary>
public sealed class DirectPayResponse
{
    /// <summary>It is booked, now or already before.</summary>
    [JsonProperty("result")]
    public bool Result { get; set; }

    [JsonProperty("error_code")]
    public string? ErrorCode { get; set; }
}
