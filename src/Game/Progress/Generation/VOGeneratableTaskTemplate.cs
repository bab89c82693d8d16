using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Tasks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Generation;

/// <summary>What a server draws a daily task from.</summary>
public sealed class VOGeneratableTaskTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("provider_id")]
    public TaskProvider Provider { get; set; }

    public int Priority { get; set; }

    /// <summary>Only a player who meets these is dealt it.</summary>
    public List<VOCondition> PickConditions { get; set; } = [];

    public VOAcceptGeneratedTaskInfo? AcceptInfo { get; set; }

    public VORedeemGeneratedTaskInfo? RedeemInfo { get; set; }

    [JsonProperty("generated_conditions")]
    public List<VOGeneratableCondition?> GeneratableConditions { get; set; } = [];
}
