namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to collect waste.</summary>
[ConditionGenerator("WasteCollectedCondition")]
public sealed class WasteCollectedConditionGenerated : VOGeneratableCondition;
