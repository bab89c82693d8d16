using Halvorn.Fennic.Social.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Makes room for more members in a guild.</summary>
public class IncreaseMaxMembersAction : VOGuildAction
{
    [JsonProperty("amount")]
    public int Amount { get; set; }
}
