namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>Which reward for coming again waits for the player.</summary>
public sealed class VOLoginRewardData
{
    public string? Pending { get; set; }
}
