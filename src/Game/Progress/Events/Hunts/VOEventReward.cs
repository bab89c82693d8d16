namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>How often the player has bought one reward of an event.</summary>
public sealed class VOEventReward
{
    public string RewardId { get; set; } = "";
    public uint BuyAmount { get; set; }
}
