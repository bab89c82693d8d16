using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to put a product together from its parts.</summary>
[ConditionGenerator("ProductCompletedCondition")]
public sealed class ProductCompletedConditionGenerated : VOGeneratableCondition
{
    /// <summary>It lacks so many parts at the most.</summary>
    [JsonProperty("product_part_threshold")]
    public int ProductPartThreshold { get; set; } = 2;
}
