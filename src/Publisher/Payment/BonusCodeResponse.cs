using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>What the payment server says to a bonus code.</summary>
public sealed class BonusCodeResponse
{
    /// <summary>It was accepted.</summary>
    [JsonProperty("result")]
    public bool Result { get; set; }

    /// <summary>For the player.</summary>
    [JsonProperty("message")]
    public string Message { get; set; } = "";

    [JsonProperty("error_code")]
    public string? ErrorCode { get; set; }
}
