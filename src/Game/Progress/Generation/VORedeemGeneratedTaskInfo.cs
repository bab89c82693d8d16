using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>What the rewards of a task are drawn from, and what is said before them.</summary>
public sealed record VORedeemGeneratedTaskInfo(
    [property: JsonProperty("actions")] VOGeneratableAction?[]? Actions, [property: JsonProperty("dialogue_id")] MongoId? DialogueId);
