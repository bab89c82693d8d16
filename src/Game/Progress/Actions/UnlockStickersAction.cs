using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives a guild more stickers for its chat.</summary>
public class UnlockStickersAction : VOGuildAction
{
    [JsonProperty("pack_id")]
    public string PackId { get; set; } = "";
}
