namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to begin upgrades.</summary>
[ConditionGenerator("UpgradesStartedCondition")]
public sealed class UpgradesStartedConditionGenerated : VOGeneratableAmountCondition;
