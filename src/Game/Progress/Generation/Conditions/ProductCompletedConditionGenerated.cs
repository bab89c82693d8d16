namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to put a product together from its parts.</summary>
[ConditionGenerator("ProductCompletedCondition")]
public sealed class ProductCompletedConditionGenerated : VOGeneratableCondition
{
    /// <summary>It lacks so many parts at the most.</summary>
    public int ProductPartThreshold { get; set; } = 2;
}
