using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>Something that has happened in a shared thing such as a guild, as the server has written it down.</summary>
public class VOLogEntry
{
    [JsonProperty("_id")] public MongoId? Id { get; set; }

    /// <summary>It begins with its category and an underscore.</summary>
    public string Type { get; set; } = "";

    [JsonProperty("created")] public EpochTime? Time { get; set; }

    public JToken? Params { get; set; }
}
