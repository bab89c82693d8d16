using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>A level, what it needs and what it brings.</summary>
public sealed class VOLevelTemplate
{
    [JsonProperty("_id")]
    public MongoId? Id { get; set; }

    public int Level { get; set; }

    /// <summary>All experience since the beginning.</summary>
    public long NeededXp { get; set; }

    public List<IAction> Actions { get; set; } = [];
}
