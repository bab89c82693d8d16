namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to take part in a contest.</summary>
[ConditionGenerator("LastDoneContestCondition")]
public sealed class LastDoneContestConditionGenerated : VOGeneratableCondition;
