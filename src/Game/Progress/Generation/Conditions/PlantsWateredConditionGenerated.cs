namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to water plants.</summary>
[ConditionGenerator("PlantsWateredCondition")]
public sealed class PlantsWateredConditionGenerated : VOGeneratableCondition;
