using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>All that is sold for real money.</summary>
public sealed class GetPaymentPrototypesResponse
{
    /// <summary>The payment server; "/..." is one that the game's server has.</summary>
    [JsonProperty("main_url")]
    public string MainUrl { get; set; } = "";

    [JsonProperty("packages")]
    public List<VOPaymentPackage> Packages { get; set; } = [];

    [JsonProperty("first_payment_items")]
    public List<VOFirstPaymentItem> FirstPaymentItems { get; set; } = [];
}
