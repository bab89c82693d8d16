using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>A stage to which something in the park has been upgraded, or is on its way.</summary>
public sealed record VOUpgrade
{
    public string UpgradeId { get; set; } = "";

    /// <summary>When it will be done; none while it rests in the warehouse.</summary>
    public EpochTime? CompletionTime { get; set; }

    public bool Finished { get; set; }

    /// <summary>Known while its thing stands in a park, unless the stage no longer exists.</summary>
    [JsonIgnore]
    public VOUpgradeTemplate? Template { get; set; }

    /// <summary>By what is stored of it.</summary>
    public bool Equals(VOUpgrade? other) =>
        other is not null && UpgradeId == other.UpgradeId && CompletionTime == other.CompletionTime && Finished == other.Finished;

    public override int GetHashCode() => UpgradeId.GetHashCode();
}
