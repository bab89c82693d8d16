namespace Halvorn.Fennic.Rules.Economy;

/// <summary>Some rewards grow with the player, so that they stay worth something.</summary>
public static class RewardAmounts
{
    /// <param name="amount">"amount" of the reward.</param>
    /// <param name="perLevel">"per_level" of the reward, missing for most.</param>
    public static long AtLevel(int level, long amount, int perLevel) => amount + (long)perLevel * level;
}
