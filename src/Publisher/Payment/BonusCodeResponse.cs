using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>What the payment server says to a bonus code.</summary>
public sealed class BonusCodeResponse
{
    /// <summary>The error code of an answer that says nothing about the code itself.</summary>
    public const string TryLater = "try_later";

    /// <summary>It was accepted.</summary>
    [JsonProperty("result")]
    public bool Result { get; set; }

    /// <summary>For the player.</summary>
    [JsonProperty("message")]
    public string Message { get; set; } = "";

    [JsonProperty("error_code")]
    public string? ErrorCode { get; set; }
}
