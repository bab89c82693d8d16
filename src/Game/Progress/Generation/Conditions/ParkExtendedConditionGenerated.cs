namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to buy land.</summary>
[ConditionGenerator("ParkExtendedCondition")]
public sealed class ParkExtendedConditionGenerated : VOGeneratableAmountCondition;
