using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>A sale, of which the shop shows a picture.</summary>
public sealed class PaymentEvent
{
    [JsonProperty("identifier")]
    public string Identifier { get; set; } = "";

    [JsonProperty("start_date")]
    public long StartDate { get; set; }

    [JsonProperty("end_date")]
    public long EndDate { get; set; }

    /// <summary>Its address below the content server's.</summary>
    [JsonProperty("image")]
    public string Image { get; set; } = "";

    /// <param name="now">In Unix seconds, as its dates.</param>
    public bool IsRunning(long now) => now >= StartDate && now < EndDate;
}
