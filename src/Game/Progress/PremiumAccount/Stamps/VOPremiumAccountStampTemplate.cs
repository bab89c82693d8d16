/*
 * Holds one stamp template under its JSON names; the list stays settable for the deserializer,
 * while users of the interface get it as a read-only one.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <inheritdoc cref="IPremiumAccountStampTemplate"/>
public sealed class VOPremiumAccountStampTemplate : IPremiumAccountStampTemplate
{
    [JsonProperty("_id")] public string Id { get; set; } = "";
    [JsonProperty("premium_tier")] public string PremiumTierId { get; set; } = "";
    [JsonProperty("available_products")] public List<StampProduct> Products { get; set; } = [];

    IReadOnlyList<StampProduct> IPremiumAccountStampTemplate.Products => Products;
}
