namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to collect the staff's experience.</summary>
[ConditionGenerator("CollectXpPinsCondition")]
public sealed class CollectXpPinsConditionGenerated : VOGeneratableCondition;
