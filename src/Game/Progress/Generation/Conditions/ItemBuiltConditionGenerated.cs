namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to build something from the shop.</summary>
[ConditionGenerator("ItemBuiltCondition")]
public sealed class ItemBuiltConditionGenerated : VOGeneratableCondition
{
    /// <summary>Less than this share of what may be bought of it is built.</summary>
    public int BuiltPercent { get; set; } = 40;
}
