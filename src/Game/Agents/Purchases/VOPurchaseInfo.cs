using Newtonsoft.Json;

namespace Halvorn.Fennic.Agents.Purchases;

/// <summary>What the visitors of a park want to buy.</summary>
public sealed class VOPurchaseInfo
{
    [JsonProperty("purchase_types")]
    public List<VOPurchaseData> PurchaseTypes { get; set; } = [];
}
