using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>Something that the player has lived to see, as the server has written it down.</summary>
public sealed class VOSystemlogEntry
{
    [JsonProperty("_id")] public MongoId? Id { get; set; }

    /// <summary>The category of the provider that can read it.</summary>
    public string Type { get; set; } = "";

    [JsonProperty("created")] public EpochTime? Time { get; set; }

    public JToken Params { get; set; } = new JObject();
}
