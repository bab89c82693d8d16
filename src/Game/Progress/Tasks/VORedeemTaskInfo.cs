using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The rewards of a task, and what is said before them.</summary>
public sealed class VORedeemTaskInfo
{
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public VOAction[] Actions { get; set; } = [];

    public MongoId? DialogueId { get; set; }

    /// <summary>What it is at this level, and remains at any other.</summary>
    public VORedeemTaskInfo AtLevel(int level) =>
        new() { Actions = Array.ConvertAll(Actions, action => action.CopyAtLevel(level)), DialogueId = DialogueId };
}
