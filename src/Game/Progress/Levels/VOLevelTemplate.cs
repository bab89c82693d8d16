using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>A level, what it needs and what it brings.</summary>
public sealed class VOLevelTemplate
{
    [JsonProperty("_id")]
    public MongoId? Id { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    /// <summary>All experience since the beginning.</summary>
    [JsonProperty("needed_xp")]
    public long NeededXp { get; set; }

    [JsonProperty("actions")]
    public List<IAction> Actions { get; set; } = [];
}
