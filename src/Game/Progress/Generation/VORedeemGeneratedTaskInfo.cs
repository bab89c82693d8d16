using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>What the rewards of a task are drawn from, and what is said before them.</summary>
public sealed record VORedeemGeneratedTaskInfo(
    VOGeneratableAction?[]? Actions, MongoId? DialogueId);
