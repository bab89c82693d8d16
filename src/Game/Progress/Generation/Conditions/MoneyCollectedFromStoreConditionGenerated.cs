namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to empty the tills of stores.</summary>
[ConditionGenerator("MoneyCollectedFromStoreCondition")]
public sealed class MoneyCollectedFromStoreConditionGenerated : VOGeneratableCondition;
