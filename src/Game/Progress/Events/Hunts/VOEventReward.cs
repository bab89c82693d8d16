using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>How often the player has bought one reward of an event.</summary>
public sealed class VOEventReward
{
    [JsonProperty("reward_id")] public string RewardId { get; set; } = "";
    [JsonProperty("buy_amount")] public uint BuyAmount { get; set; }
}
