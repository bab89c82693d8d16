using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>What is said when a drawn task is accepted.</summary>
public sealed record VOAcceptGeneratedTaskInfo([property: JsonProperty("dialogue_id")] MongoId? DialogueId);
