using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>What is said when a drawn task is accepted.</summary>
public sealed record VOAcceptGeneratedTaskInfo(MongoId? DialogueId);
