/*
 * Receives the levels, bonuses, tiers and stamps of the premium account in one answer; a list that
 * the JSON leaves out stays empty instead of null.
 */
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>All that the content says of premium accounts.</summary>
public sealed class GetPremiumAccountTemplatesResponse
{
    public List<VOLevelTemplate> LevelTemplates { get; set; } = [];
    public List<VOPremiumAccountBonusTemplate> BonusTemplates { get; set; } = [];
    /// <summary>
    /// Its key differs from the property's name, so it must be given here.
    /// </summary>
    [JsonProperty("tier_templates")] public List<VOPremiumAccountTierTemplate> AccountTiers { get; set; } = [];
    public List<VOPremiumAccountStampTemplate> StampTemplates { get; set; } = [];
}
