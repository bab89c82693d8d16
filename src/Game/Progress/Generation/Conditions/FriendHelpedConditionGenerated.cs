namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to help friends.</summary>
[ConditionGenerator("FriendHelpedCondition")]
public sealed class FriendHelpedConditionGenerated : VOGeneratableAmountCondition;
