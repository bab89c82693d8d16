using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>A stage to which something in the park has been upgraded, or is on its way.</summary>
public sealed record VOUpgrade
{
    [JsonProperty("upgrade_id")]
    public string UpgradeId { get; set; } = "";

    /// <summary>When it will be done; none while it rests in the warehouse.</summary>
    [JsonProperty("completion_time")]
    public EpochTime? CompletionTime { get; set; }

    public bool Finished { get; set; }
}
