namespace Halvorn.Fennic.Rules.Economy;

/// <summary>What a reward comes to.</summary>
public static class RewardAmounts
{
    /// <summary>Some rewards grow with the player, so that they stay worth something.</summary>
    /// <param name="amount">"amount" of the reward.</param>
    /// <param name="perLevel">"per_level" of the reward, missing for most.</param>
    public static long AtLevel(int level, long amount, int perLevel) => amount + (long)perLevel * level;

    /// <summary>A baby of the first level remembers none, so that it shares its stack with those that were born.</summary>
    public static int LevelOfBaby(int level) => level > 1 ? level : 0;

    /// <summary>Forgets as many purchases as it takes for some more to fit into the limit.</summary>
    public static int BuyCountLeavingRoom(int bought, int limit, uint room) => (int)Math.Min(bought, Math.Max(0, limit - room));
}
