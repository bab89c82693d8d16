namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to care for animals.</summary>
[ConditionGenerator("AnimalNeedFulfilledCondition")]
public sealed class AnimalNeedFulfilledConditionGenerated : VOGeneratableCondition;
