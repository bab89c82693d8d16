using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to open card packs.</summary>
[ConditionGenerator("BoosterOpenedCondition")]
public sealed class BoosterOpenedConditionGenerated : VOGeneratableAmountCondition
{
    [ExcelField("booster", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    [JsonProperty("booster_template")]
    public string? BoosterTemplate { get; set; }
}
