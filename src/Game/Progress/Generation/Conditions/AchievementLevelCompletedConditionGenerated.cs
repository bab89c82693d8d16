namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to complete a level of an achievement.</summary>
[ConditionGenerator("AchievementLevelCompletedCondition")]
public sealed class AchievementLevelCompletedConditionGenerated : VOGeneratableCondition;
