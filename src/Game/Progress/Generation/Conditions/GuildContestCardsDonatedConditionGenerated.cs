namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to give cards to the guild's contest.</summary>
[ConditionGenerator("GuildContestCardsDonatedCondition")]
public sealed class GuildContestCardsDonatedConditionGenerated : VOGeneratableCondition;
