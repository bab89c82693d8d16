using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to open card packs.</summary>
[ConditionGenerator("BoosterOpenedCondition")]
public sealed class BoosterOpenedConditionGenerated : VOGeneratableAmountCondition
{
    [JsonProperty("booster_template")]
    public string? BoosterTemplate { get; set; }
}
