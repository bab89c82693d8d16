using Halvorn.Fennic.Rules.PremiumAccount;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <inheritdoc cref="IPremiumOption"/>
public sealed class PremiumAccountExtendData : IPremiumOption
{
    [JsonProperty("days")] public int Days { get; set; }
    [JsonProperty("discount")] public int Discount { get; set; }
    [JsonProperty("extension_discount")] public int ExtensionDiscount { get; set; }
    [JsonProperty("stamps")] public int Stamps { get; set; }
    [JsonProperty("product_id")] public string ProductId { get; set; } = "";
}
