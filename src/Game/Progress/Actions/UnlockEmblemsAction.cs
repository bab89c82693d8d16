using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives a guild more parts for its emblem.</summary>
public class UnlockEmblemsAction : VOGuildAction
{
    [JsonProperty("pack_id")]
    public string PackId { get; set; } = "";
}
