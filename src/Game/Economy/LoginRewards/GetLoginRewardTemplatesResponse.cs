namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>The rewards for days in a row.</summary>
public sealed class GetLoginRewardTemplatesResponse
{
    public IReadOnlyList<VOLoginRewardTemplate> Rewards { get; set; } = [];
}
