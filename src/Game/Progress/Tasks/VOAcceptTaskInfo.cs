/*
 * Holds, as JSON data, what accepting a task brings: actions, empty rather than null when the JSON
 * says null, and perhaps a dialogue.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>What happens when a task is accepted.</summary>
public sealed class VOAcceptTaskInfo
{
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public VOAction[] Actions { get; set; } = [];

    public MongoId? DialogueId { get; set; }
}
