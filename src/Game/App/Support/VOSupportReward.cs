using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Support;

/// <summary>A gift of the support.</summary>
public sealed class VOSupportReward : IExternalRewardData
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public int Amount { get; set; }

    public IReadOnlyList<IAction> Actions { get; set; } = [];

    /// <summary>What the support writes to it, if anything.</summary>
    public string? Text { get; set; }
}
