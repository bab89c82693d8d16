namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to enlarge enclosures.</summary>
[ConditionGenerator("EnclosureExtendedCondition")]
public sealed class EnclosuresExtendedConditionGenerated : VOGeneratableAmountCondition;
