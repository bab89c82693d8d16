namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>What it costs to be taken to the account's next level.</summary>
public static class LevelPrice
{
    /// <summary>The game constant that says how many diamonds each missing point of experience costs.</summary>
    public const string Factor = "premium_account_levelup_price_factor";

    public static long Diamonds(long missingXp, float factor) => (long)(factor * missingXp);
}
