using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>A bonus that grows in steps with the account's level.</summary>
public sealed class VOPremiumAccountBonusTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = "0";
    [JsonProperty("definitions")] public List<VOPremiumAccountBonusDefinition> BonusDefinitions { get; set; } = [];
}
