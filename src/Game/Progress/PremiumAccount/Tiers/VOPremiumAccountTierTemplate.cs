/*
 * Holds a tier as it comes from JSON and offers the one list of options under both interfaces, as
 * full entries and as the plain options of the rules.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.PremiumAccount;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <inheritdoc cref="IPremiumAccountTierTemplate"/>
public sealed class VOPremiumAccountTierTemplate : IPremiumAccountTierTemplate
{
    [JsonProperty("_id")] public string Id { get; set; } = "";
    public int MinLevel { get; set; }
    public int PricePerDay { get; set; }
    public int DiscountPerDay { get; set; }
    [JsonProperty("extend_option")] public List<PremiumAccountExtendData> ExtendData { get; set; } = [];

    /// <summary>
    /// Looked up at each call from the tier's id, so an id needs a text with the ending _name.
    /// </summary>
    [JsonIgnore] public string Name => Loca.Get($"{Id}_name");

    IReadOnlyList<PremiumAccountExtendData> IPremiumAccountTierTemplate.ExtendData => ExtendData;
    IReadOnlyList<IPremiumOption> IPremiumTier.Options => ExtendData;
}
