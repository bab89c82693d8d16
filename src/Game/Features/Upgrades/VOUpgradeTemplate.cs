using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>A stage to which something can be upgraded.</summary>
public sealed class VOUpgradeTemplate
{
    public string Id { get; set; } = "";

    /// <summary>The first one is 1.</summary>
    public int Stage { get; set; }

    /// <summary>In seconds.</summary>
    [JsonProperty("upgrade_duration")]
    public int UpgradeDuration { get; set; }
}
